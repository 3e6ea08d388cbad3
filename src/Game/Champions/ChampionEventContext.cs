using Game.Core;

namespace Game.Champions;

public enum ChampionOperation
{
    None,
    Unlock,
    Upgrade,
}

/// <summary>After an upgrade, <see cref="Value"/> is the new level.</summary>
public struct ChampionEventContext(GameMode gameMode, ChampionType championType, ChampionOperation championOperation, int value)
    : IBaseEventContext
{
    public ChampionType ChampionType = championType;
    public ChampionOperation ChampionOperation = championOperation;
    public int Value = value;

    public GameMode GameMode { get; set; } = gameMode;
}
