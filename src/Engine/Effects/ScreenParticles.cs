using System.Numerics;

namespace Engine;

/// <summary>UI particles, such as confetti or coins that fly to their counter. The effect's sizes and speeds are in canvas units.</summary>
public sealed class ScreenParticles : Element
{
    private readonly List<(Emitter Emitter, ParticleBuffer Buffer)> _buffers = [];
    private Effect? _effect;
    private int _inFlight;

    public ScreenParticles()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.None;
    }

    public Effect? Effect
    {
        get => _effect;
        set
        {
            if (_effect != value)
            {
                ArriveAll();
                _effect = value;
                _buffers.Clear();
                foreach (var emitter in value?.Emitters ?? [])
                {
                    _buffers.Add((emitter, new ParticleBuffer(emitter)));
                }
            }
        }
    }

    /// <summary>The element that particles home in on. If null, they only follow their velocity.</summary>
    public Element? Target { get; set; }

    /// <summary>Raised exactly once per particle, at the latest when this element is deactivated.</summary>
    public event Action? Arrived;

    /// <summary>Emits this many particles from each emitter.</summary>
    /// <param name="from">In canvas units.</param>
    /// <param name="fromRest">True to fly straight to the target without scattering first.</param>
    public void Emit(int count, Vector2 from, bool fromRest = false)
    {
        _inFlight += count * Math.Max(_buffers.Count, 1);
        if (!ActiveInScene || _buffers.Count == 0)
        {
            ArriveAll(); // nothing would be drawn
            return;
        }

        var start = ToLocal(new(from, 0));
        foreach (var (_, buffer) in _buffers)
        {
            buffer.Emit(start, Quaternion.Identity, 1, Host!.Renderer.Rng, count, fromRest);
        }

        InvalidateGeometry();
    }

    protected override void LateUpdate()
    {
        if (_inFlight == 0)
        {
            return;
        }

        int remaining = 0;
        foreach (var (_, buffer) in _buffers)
        {
            buffer.Integrate(Host!.Clock.Delta);
            remaining += buffer.Count;
        }

        InvalidateGeometry();
        for (int arrived = _inFlight - remaining; arrived > 0 && _inFlight > 0; arrived--)
        {
            _inFlight--;
            Arrived?.Invoke();
        }
    }

    protected override void OnDisabled() => ArriveAll();

    protected override void Paint(QuadWriter painter)
    {
        Vector3? target = Target.IsAlive() ? ToLocal(Target.ToWorld(new(Target.Rectangle.Center, 0))) : null;
        foreach (var (emitter, buffer) in _buffers)
        {
            if (buffer.Count > 0)
            {
                var sprite = emitter.Sprite ?? Sprite.White;
                buffer.WriteQuads(painter.Add(sprite.Texture, buffer.Count), sprite, Vector3.Zero, target, Color.White, CameraBasis.Screen);
            }
        }
    }

    private void ArriveAll()
    {
        foreach (var (_, buffer) in _buffers)
        {
            buffer.Clear();
        }

        InvalidateGeometry(); // or the stale quads would show after reactivation
        while (_inFlight > 0)
        {
            _inFlight--;
            if (!Host!.IsShuttingDown) // during shutdown the listeners may already be destroyed
            {
                Arrived?.Invoke();
            }
        }
    }
}
