using Game.Core;

namespace Game.Player;

/// <summary>An idle upgrade was bought. <see cref="Value"/> is its new level.</summary>
public struct IdleUpgradeEventContext(GameMode gameMode, UpgradeType upgradeType, int value) : IBaseEventContext
{
    public UpgradeType UpgradeType = upgradeType;
    public int Value = value;

    public GameMode GameMode { get; set; } = gameMode;
}
