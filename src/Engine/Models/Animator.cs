using System.Numerics;

namespace Engine;

/// <summary>Plays the clips of its object's model. Layer 0 animates the whole body; layer 1 overrides the upper body.</summary>
public sealed class Animator : Component
{
    /// <summary>Index in the animation system's list; -1 while inactive.</summary>
    internal int Slot = -1;

    private const float EndFade = 0.1f, MaxRate = 1000;

    private readonly List<(string Name, Action<int> Call)> handlers = [];
    private readonly List<(string Name, float Factor)> speeds = [];
    private AnimatorLayer body, upperBody;
    private ModelView? view;
    private Model? model;
    private bool justActivated = true;

    /// <summary>The frame in which a clip started now is first drawn.</summary>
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

    /// <summary>Starts a clip, or restarts it if it is already playing.</summary>
    /// <param name="fade">Crossfade duration in seconds.</param>
    /// <param name="from">Start time in seconds. To scrub, call this every frame with a fade of 0.</param>
    public void Play(string clip, int layer = 0, float fade = 0.1f, float from = 0)
    {
        var current = View.Model ?? throw new InvalidOperationException($"{this} has no model to play '{clip}' with.");
        SyncModel(current);
        var next = current[clip];

        // No crossfade right after activation: a pooled warrior must not blend out of its last death pose.
        Layer(layer).Start(next, from, justActivated ? 0 : fade, RateOf(next), FirstFrame);
    }

    public void Stop(int layer = 0) => Layer(layer).Start(null, 0, justActivated ? 0 : EndFade, 0, FirstFrame);

    public Clip? Playing(int layer = 0) => Layer(layer).Clip;

    /// <summary>Sets the playback rate of the clips bound to this speed parameter. 1 is the authored speed; 0 or less pauses.</summary>
    public void SetSpeed(string name, float factor)
    {
        factor = factor > 0 ? MathF.Min(factor, MaxRate) : 0; // NaN or infinity would hang the loop in Advance
        int index = speeds.FindIndex(speed => speed.Name == name);
        if (index < 0)
        {
            speeds.Add((name, factor));
        }
        else
        {
            speeds[index] = (name, factor);
        }

        (body.Rate, upperBody.Rate) = (RateOf(body.Clip), RateOf(upperBody.Clip));
    }

    /// <summary>Subscribes to a clip event. The handler receives the event's argument.</summary>
    public void On(string clipEvent, Action<int> handler) => handlers.Add((clipEvent, handler));

    internal override void ActivityChanged()
    {
        justActivated = true;
        Host!.Animations.Animators.Set(this, ActiveInScene);
        if (ActiveInScene && Object.Find<ModelView>() is { } current)
        {
            (view, current.Animator) = (current, this);
        }
    }

    internal void Step()
    {
        float delta = Host!.Clock.Delta;
        justActivated = false;
        if (view?.Model is not { } current)
        {
            return;
        }

        SyncModel(current);
        Advance(ref body, delta);
        if (ActiveInScene)
        {
            Advance(ref upperBody, delta);
        }

        if (upperBody.Clip is { Loops: false } clip && upperBody.Time >= clip.Length)
        {
            Stop(1); // a finished one-shot clip returns the upper body to layer 0
        }

        view.PlaceSockets();
    }

    /// <summary>Writes the current skinning matrices, three rows per bone.</summary>
    internal void WritePose(Model current, Span<Vector4> rows)
    {
        SyncModel(current);
        PoseMixer.Mix(current, body, rows);
        if (upperBody.Shows)
        {
            PoseMixer.MixArms(current, upperBody, rows);
        }
    }

    private ref AnimatorLayer Layer(int layer)
    {
        if (layer is not (0 or 1))
        {
            throw new ArgumentOutOfRangeException(nameof(layer), layer, "The layer must be 0 or 1.");
        }

        return ref layer == 0 ? ref body : ref upperBody;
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

    /// <summary>After a model swap, continues with the new model's clips of the same names.</summary>
    private void SyncModel(Model current)
    {
        if (model == current)
        {
            return;
        }

        model = current;
        (body.Clip, upperBody.Clip) = (Remap(body.Clip), Remap(upperBody.Clip));
        (body.Former, upperBody.Former) = (Remap(body.Former), Remap(upperBody.Former));

        Clip? Remap(Clip? clip) => clip == null ? null : current.Find(clip.Name);
    }

    private void Advance(ref AnimatorLayer layer, float delta)
    {
        if (layer.StartFrame == Host!.FrameNumber)
        {
            return; // the clip's first pose must be drawn before time advances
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

    /// <summary>Raises the events up to the given time, in order. Returns false if a handler interrupted the clip.</summary>
    private bool RaiseEvents(ref AnimatorLayer layer, Clip clip, float end)
    {
        int startCount = layer.Starts;
        while (layer.NextEvent < clip.Events.Count && (clip.Events[layer.NextEvent].At < end || end >= clip.Length))
        {
            var clipEvent = clip.Events[layer.NextEvent++];
            layer.Time = clipEvent.At;
            view!.PlaceSockets();
            for (int i = 0; i < handlers.Count; i++)
            {
                if (handlers[i].Name == clipEvent.Name)
                {
                    handlers[i].Call(clipEvent.Number);
                    if (layer.Starts != startCount || !ActiveInScene)
                    {
                        return false;
                    }
                }
            }
        }

        return true;
    }
}
