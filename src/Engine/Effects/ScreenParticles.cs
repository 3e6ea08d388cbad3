using System.Numerics;

namespace Engine;

/// <summary>Small pictures that fly over the screen: coins to their counter, or confetti. Sizes and speeds of the effect are canvas units here.</summary>
public sealed class ScreenParticles : Element
{
    private readonly List<(Emitter Emitter, Swarm Swarm)> swarms = [];
    private Effect? effect;
    private int flying;

    public ScreenParticles() => (Pin, Touches) = (Pin.Fill, Touches.None);

    public Effect? Effect
    {
        get => effect;
        set
        {
            if (effect != value)
            {
                Land();
                effect = value;
                swarms.Clear();
                foreach (var emitter in value?.Emitters ?? [])
                {
                    swarms.Add((emitter, new Swarm(emitter)));
                }
            }
        }
    }

    /// <summary>Where they fly to. Without one they end where their speed takes them.</summary>
    public Element? Target { get; set; }

    /// <summary>Raised exactly once for each, at the latest when this is switched off.</summary>
    public Action? Arrived { get; set; }

    /// <summary>How many have not arrived yet.</summary>
    public int Count => flying;

    /// <summary>Start so many, of each kind.</summary>
    /// <param name="from">In canvas units.</param>
    /// <param name="fromRest">They go straight to the target, without scattering first.</param>
    public void Emit(int count, Vector2 from, bool fromRest = false)
    {
        flying += count * Math.Max(swarms.Count, 1);
        if (!ActiveInScene || swarms.Count == 0)
        {
            Land(); // nobody would see them fly
            return;
        }

        var start = ToLocal(new(from, 0));
        foreach (var (_, swarm) in swarms)
        {
            swarm.Emit(start, Quaternion.Identity, 1, Host!.Drawing.Dice, count, fromRest);
        }

        MarkLook();
    }

    protected override void LateUpdate()
    {
        if (flying == 0)
        {
            return;
        }

        int left = 0;
        foreach (var (_, swarm) in swarms)
        {
            swarm.Move(Host!.Clock.Delta);
            left += swarm.Count;
        }

        MarkLook();
        for (int arrived = flying - left; arrived > 0 && flying > 0; arrived--)
        {
            flying--;
            Arrived?.Invoke();
        }
    }

    protected override void OnDisabled() => Land();

    protected override void Paint(Painter painter)
    {
        Vector3? target = Target.IsAlive() ? ToLocal(Target.ToWorld(new(Target.Rectangle.Center, 0))) : null;
        foreach (var (emitter, swarm) in swarms)
        {
            if (swarm.Count > 0)
            {
                var sprite = emitter.Sprite ?? Sprite.White;
                swarm.Write(painter.Add(sprite.Picture, swarm.Count), sprite, Vector3.Zero, target, Color.White, Directions.Screen);
            }
        }
    }

    private void Land()
    {
        foreach (var (_, swarm) in swarms)
        {
            swarm.Clear();
        }

        MarkLook(); // switched on again it would still show them
        while (flying > 0)
        {
            flying--;
            if (!Host!.IsEnding) // then nobody is left to count them
            {
                Arrived?.Invoke();
            }
        }
    }
}
