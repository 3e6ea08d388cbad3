using System.Numerics;

namespace Engine;

/// <summary>Plays the clips of the model that its object shows. Layer 0 moves the body, layer 1 the arms over it.</summary>
public sealed class Animator : Component
{
    /// <summary>Its place in the list of its clock, -1 while absent.</summary>
    internal int Slot = -1;

    private const float EndFade = 0.1f, Fastest = 1000;

    private readonly List<(string Name, Action<int> Call)> handlers = [];
    private readonly List<(string Name, float Factor)> speeds = [];
    private AnimatorLayer body, arms;
    private ModelView? view;
    private Model? model;
    private bool isFresh = true;

    /// <summary>The frame that shows the first moment of what starts now.</summary>
    private long FirstFrame => Host == null ? -1 : Host.IsStepping ? Host.FrameNumber : Host.FrameNumber + 1;

    private ModelView View
    {
        get
        {
            if (view == null)
            {
                view = Object.Get<ModelView>();
                view.Animator = this;
            }

            return view;
        }
    }

    /// <summary>Start a clip, also the one that runs.</summary>
    /// <param name="fade">Seconds in which it takes over.</param>
    /// <param name="from">Seconds from the clip's start. With a fade of 0, in every frame, this scrubs.</param>
    public void Play(string clip, int layer = 0, float fade = 0.1f, float from = 0)
    {
        var shown = View.Model ?? throw new InvalidOperationException($"{this} has no model to play '{clip}' with.");
        FollowModel(shown);
        var next = shown[clip];

        // Nobody has seen what it did before it was switched on: a warrior from a pool must not get up from its last death.
        Layer(layer).Start(next, from, isFresh ? 0 : fade, RateOf(next), FirstFrame);
    }

    public void Stop(int layer = 0) => Layer(layer).Start(null, 0, isFresh ? 0 : EndFade, 0, FirstFrame);

    public Clip? Playing(int layer = 0) => Layer(layer).Clip;

    /// <summary>How fast the clips run that follow a speed of this name. 1 is as they were made; below 0 they stand still.</summary>
    public void SetSpeed(string name, float factor)
    {
        factor = factor > 0 ? MathF.Min(factor, Fastest) : 0; // and no number that never lets a loop end
        int index = speeds.FindIndex(speed => speed.Name == name);
        if (index < 0)
        {
            speeds.Add((name, factor));
        }
        else
        {
            speeds[index] = (name, factor);
        }

        (body.Rate, arms.Rate) = (RateOf(body.Clip), RateOf(arms.Clip));
    }

    /// <summary>Hear an event of the clips, with its number.</summary>
    public void On(string clipEvent, Action<int> handler) => handlers.Add((clipEvent, handler));

    internal override void ActivityChanged()
    {
        isFresh = true;
        Host!.Animations.Animators.Set(this, ActiveInScene);
        if (ActiveInScene && Object.Find<ModelView>() is { } shown)
        {
            (view, shown.Animator) = (shown, this);
        }
    }

    internal void Step()
    {
        float delta = Host!.Clock.Delta;
        isFresh = false;
        if (view?.Model is not { } shown)
        {
            return;
        }

        FollowModel(shown);
        Advance(ref body, delta);
        if (ActiveInScene)
        {
            Advance(ref arms, delta);
        }

        if (arms.Clip is { Loops: false } clip && arms.Time >= clip.Length)
        {
            Stop(1); // a gesture that is over gives the arms back
        }

        view.PlaceSockets();
    }

    /// <summary>Where the bones are now: three rows of a matrix for each.</summary>
    internal void WritePose(Model shown, Span<Vector4> rows)
    {
        FollowModel(shown);
        PoseMixer.Mix(shown, body, rows);
        if (arms.Shows)
        {
            PoseMixer.MixArms(shown, arms, rows);
        }
    }

    private ref AnimatorLayer Layer(int layer)
    {
        if (layer is not (0 or 1))
        {
            throw new ArgumentOutOfRangeException(nameof(layer), layer, "There are layers 0 and 1.");
        }

        return ref layer == 0 ? ref body : ref arms;
    }

    private float RateOf(Clip? clip)
    {
        if (clip?.Speed != null)
        {
            foreach (var (name, factor) in speeds)
            {
                if (name == clip.Speed)
                {
                    return factor;
                }
            }
        }

        return 1;
    }

    /// <summary>After a change of the model its clips of the same names go on.</summary>
    private void FollowModel(Model shown)
    {
        if (model == shown)
        {
            return;
        }

        model = shown;
        (body.Clip, arms.Clip) = (Same(body.Clip), Same(arms.Clip));
        (body.Former, arms.Former) = (Same(body.Former), Same(arms.Former));

        Clip? Same(Clip? clip) => clip == null ? null : shown.Find(clip.Name);
    }

    private void Advance(ref AnimatorLayer layer, float delta)
    {
        if (layer.StartFrame == Host!.FrameNumber)
        {
            return; // its first moment is shown first
        }

        layer.Fade(delta);
        if (layer.Clip is not { } clip)
        {
            return;
        }

        float end = layer.Time + delta * layer.Rate;
        while (RaiseEvents(ref layer, clip, end))
        {
            if (end < clip.Length)
            {
                layer.Time = end;
                return;
            }

            if (!clip.Loops || clip.Length <= 0)
            {
                layer.Time = clip.Length;
                return;
            }

            end -= clip.Length;
            layer.NextEvent = 0;
        }
    }

    /// <summary>All up to a moment, in order. False if one of them ended the clip.</summary>
    private bool RaiseEvents(ref AnimatorLayer layer, Clip clip, float end)
    {
        int starts = layer.Starts;
        while (layer.NextEvent < clip.Events.Count && (clip.Events[layer.NextEvent].At < end || end >= clip.Length))
        {
            var happening = clip.Events[layer.NextEvent++];
            layer.Time = happening.At;
            view!.PlaceSockets();
            for (int i = 0; i < handlers.Count; i++)
            {
                if (handlers[i].Name == happening.Name)
                {
                    handlers[i].Call(happening.Number);
                    if (layer.Starts != starts || !ActiveInScene)
                    {
                        return false;
                    }
                }
            }
        }

        return true;
    }
}
