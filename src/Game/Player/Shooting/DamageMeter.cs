namespace Game.Player;

/// <summary>Lets balancing tools see who deals a run's damage.</summary>
internal static class DamageMeter
{
    /// <summary>Raised before a shot or skill hits, with the warrior, pet or skill cast behind it.</summary>
    public static Action<object?, Levels.IHittable, float>? Dealt { get; set; }
}
