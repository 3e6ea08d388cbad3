namespace Game.Tools;

/// <summary>One side of an offer in a battle.</summary>
internal enum BattlePrize
{
    /// <summary>A few warriors for nothing.</summary>
    Warriors,

    /// <summary>More warriors, on a barrel that must be shot to pieces.</summary>
    Recruits,

    /// <summary>A gate that rises when shot.</summary>
    FireRate,

    /// <inheritdoc cref="FireRate"/>
    ShotRange,

    /// <summary>A red gate that takes warriors away. Whoever looks ahead runs through the other one.</summary>
    Loss,

    /// <summary>A better weapon for everyone who is there, on a barrel.</summary>
    Weapon,
}
