using Game.Core;
using Game.Levels;

namespace Game.Player;

/// <summary>What differs between the crowds of the game modes and eras.</summary>
public sealed record CrowdRules(GameMode GameMode, Era Era)
{
    /// <summary>The source of damage and health values.</summary>
    public WarriorTypeData WarriorTypes { get; init; } = Era.WarriorTypeData;

    /// <summary>Bullets per shot at the start.</summary>
    public int ShotCount { get; init; } = 1;

    public bool IsLastWarriorInvincible { get; init; }

    public ReformationDistance ReformationDistance { get; init; } = new(5, IsDurationBased: false);

    /// <summary>Of the animation of a crowd that only steps sideways; null for one that runs.</summary>
    public float? SideStepSensitivity { get; init; }
}

/// <summary>The delay before the crowd regroups after a death: seconds if duration-based, otherwise metres travelled.</summary>
public readonly record struct ReformationDistance(float Distance, bool IsDurationBased);
