using System.Numerics;

namespace Engine;

/// <summary>Plays the clips of its object's model. Layer 0 animates the whole body; layer 1 overrides the upper body.</summary>
public sealed class Animator : Component
{
    /// <summary>Index in the animation system's list; -1 while inactive.</summary>
    internal int Slot = -1;

    private const float EndFade = 0.1f, MaxRate = 1000;

    private readonly List<(string Name, Action<int> Call)> _handlers = [];
    private readonly List<(string Name, float Factor)> _speeds = [];
    private AnimatorLayer _body, _upperBody;
    private ModelView? _view;
    private Model? _model;
    private bool _justActivated = true;

    /// <summary>The frame in which a clip started now is first drawn.</summary>
    private long FirstFrame => Host == null ? -1 : Host.IsStepping ? Host.FrameNumber : Host.FrameNumber + 1;

    private ModelView View
    {
        get
        {
            if (_view == null)
            {
                _view = Object.Get<ModelView>();
                _view.Animator = this;
            }

            return _view;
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
        Layer(layer).Start(next, from, _justActivated ? 0 : fade, RateOf(next), FirstFrame);
    }

    public void Stop(int layer = 0) => Layer(layer).Start(null, 0, _justActivated ? 0 : EndFade, 0, FirstFrame);

    /// <summary>Sets the playback rate of the clips bound to this speed parameter. 1 is the authored speed; 0 or less pauses.</summary>
    public void SetSpeed(string name, float factor)
    {
        factor = factor > 0 ? MathF.Min(factor, MaxRate) : 0; // NaN or infinity would hang the loop in Advance
        int index = _speeds.Count - 1;
        while (index >= 0 && _speeds[index].Name != name) // FindIndex would allocate a closure
        {
            index--;
        }

        if (index < 0)
        {
            _speeds.Add((name, factor));
        }
        else
        {
            _speeds[index] = (name, factor);
        }

        _body.Rate = RateOf(_body.Clip);
        _upperBody.Rate = RateOf(_upperBody.Clip);
    }

    /// <summary>Subscribes to a clip event. The handler receives the event's argument.</summary>
    public void On(string clipEvent, Action<int> handler) => _handlers.Add((clipEvent, handler));

    internal override void OnActiveChanged()
    {
        _justActivated = true;
        Host!.Animations.Animators.Set(this, ActiveInScene);
        if (ActiveInScene && Object.Find<ModelView>() is { } current)
        {
            _view = current;
            current.Animator = this;
        }
    }

    internal void Step()
    {
        float delta = Host!.Clock.Delta;
        _justActivated = false;
        if (_view?.Model is not { } current)
        {
            return;
        }

        SyncModel(current);
        Advance(ref _body, delta);
        if (ActiveInScene)
        {
            Advance(ref _upperBody, delta);
        }

        if (_upperBody.Clip is { Loops: false } clip && _upperBody.Time >= clip.Length)
        {
            Stop(1); // a finished one-shot clip returns the upper body to layer 0
        }
    }

    /// <summary>Writes the current skinning matrices, three rows per bone.</summary>
    internal void WritePose(Model current, Span<Vector4> rows)
    {
        SyncModel(current);
        PoseMixer.Mix(current, _body, rows);
        if (_upperBody.IsActive)
        {
            PoseMixer.MixUpperBody(current, _upperBody, rows);
        }
    }

    private ref AnimatorLayer Layer(int layer)
    {
        if (layer is not (0 or 1))
        {
            throw new ArgumentOutOfRangeException(nameof(layer), layer, "The layer must be 0 or 1.");
        }

        return ref layer == 0 ? ref _body : ref _upperBody;
    }

    private float RateOf(AnimationClip? clip)
    {
        if (clip?.SpeedParameter != null)
        {
            foreach (var (name, factor) in _speeds)
            {
                if (name == clip.SpeedParameter)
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
        if (_model == current)
        {
            return;
        }

        _model = current;
        _body.Clip = Remap(_body.Clip);
        _upperBody.Clip = Remap(_upperBody.Clip);
        _body.Previous = Remap(_body.Previous);
        _upperBody.Previous = Remap(_upperBody.Previous);

        AnimationClip? Remap(AnimationClip? clip) => clip == null ? null : current.Find(clip.Name);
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
    private bool RaiseEvents(ref AnimatorLayer layer, AnimationClip clip, float end)
    {
        int startCount = layer.StartCount;
        while (layer.NextEvent < clip.Events.Count && (clip.Events[layer.NextEvent].Time < end || end >= clip.Length))
        {
            var clipEvent = clip.Events[layer.NextEvent++];
            layer.Time = clipEvent.Time;
            for (int i = 0; i < _handlers.Count; i++)
            {
                if (_handlers[i].Name == clipEvent.Name)
                {
                    _handlers[i].Call(clipEvent.Argument);
                    if (layer.StartCount != startCount || !ActiveInScene)
                    {
                        return false;
                    }
                }
            }
        }

        return true;
    }
}
