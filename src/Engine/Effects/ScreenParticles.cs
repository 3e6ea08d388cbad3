using System.Numerics;

namespace Engine;

/// <summary>UI particles, such as confetti or coins that fly to their counter. The effect's sizes and speeds are in canvas units.</summary>
public sealed class ScreenParticles : Element
{
    private readonly List<(Emitter Emitter, Swarm Swarm)> buffers = [];
    private Effect? effect;
    private int inFlight;

    public ScreenParticles() => (Pin, Touches) = (Pin.Fill, Touches.None);

    public Effect? Effect
    {
        get => effect;
        set
        {
            if (effect != value)
            {
                ArriveAll();
                effect = value;
                buffers.Clear();
                foreach (var emitter in value?.Emitters ?? [])
                {
                    buffers.Add((emitter, new Swarm(emitter)));
                }
            }
        }
    }

    /// <summary>The element that particles home in on. If null, they only follow their velocity.</summary>
    public Element? Target { get; set; }

    /// <summary>Raised exactly once per particle, at the latest when this element is deactivated.</summary>
    public Action? Arrived { get; set; }

    /// <summary>The number of particles that have not arrived yet.</summary>
    public int Count => inFlight;

    /// <summary>Emits this many particles from each emitter.</summary>
    /// <param name="from">In canvas units.</param>
    /// <param name="fromRest">True to fly straight to the target without scattering first.</param>
    public void Emit(int count, Vector2 from, bool fromRest = false)
    {
        inFlight += count * Math.Max(buffers.Count, 1);
        if (!ActiveInScene || buffers.Count == 0)
        {
            ArriveAll(); // nothing would be drawn
            return;
        }

        var start = ToLocal(new(from, 0));
        foreach (var (_, buffer) in buffers)
        {
            buffer.Emit(start, Quaternion.Identity, 1, Host!.Drawing.Dice, count, fromRest);
        }

        MarkLook();
    }

    protected override void LateUpdate()
    {
        if (inFlight == 0)
        {
            return;
        }

        int remaining = 0;
        foreach (var (_, buffer) in buffers)
        {
            buffer.Move(Host!.Clock.Delta);
            remaining += buffer.Count;
        }

        MarkLook();
        for (int arrived = inFlight - remaining; arrived > 0 && inFlight > 0; arrived--)
        {
            inFlight--;
            Arrived?.Invoke();
        }
    }

    protected override void OnDisabled() => ArriveAll();

    protected override void Paint(Painter painter)
    {
        Vector3? target = Target.IsAlive() ? ToLocal(Target.ToWorld(new(Target.Rectangle.Center, 0))) : null;
        foreach (var (emitter, buffer) in buffers)
        {
            if (buffer.Count > 0)
            {
                var sprite = emitter.Sprite ?? Sprite.White;
                buffer.Write(painter.Add(sprite.Picture, buffer.Count), sprite, Vector3.Zero, target, Color.White, Directions.Screen);
            }
        }
    }

    private void ArriveAll()
    {
        foreach (var (_, buffer) in buffers)
        {
            buffer.Clear();
        }

        MarkLook(); // or the stale quads would show after reactivation
        while (inFlight > 0)
        {
            inFlight--;
            if (!Host!.IsEnding) // during shutdown the listeners may already be destroyed
            {
                Arrived?.Invoke();
            }
        }
    }
}
