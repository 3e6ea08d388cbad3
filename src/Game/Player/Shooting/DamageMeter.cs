using Engine;

namespace Game.Player;

/// <summary>Lets balancing tools see who deals a run's damage.</summary>
internal static class DamageMeter
{
    private static readonly HostEvent<Action<object?, Levels.IHittable, float>> _dealt = new();

    /// <summary>Raised before a shot or skill hits, with the warrior, pet or skill cast behind it.</summary>
    public static event Action<object?, Levels.IHittable, float> Dealt { add => _dealt.Add(value); remove => _dealt.Remove(value); }

    public static void Report(object? source, Levels.IHittable target, float damage) => _dealt.Listeners?.Invoke(source, target, damage);
}
