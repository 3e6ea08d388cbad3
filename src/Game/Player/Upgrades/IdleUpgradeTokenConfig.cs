using Engine;

namespace Game.Player;

/// <summary>Idle upgrade prices in tokens.</summary>
[Table]
public sealed class IdleUpgradeTokenConfig
{
    public List<UpgradeTokenConfig> TokenConfigs = [];

    public static IdleUpgradeTokenConfig Current => Tables.Get<IdleUpgradeTokenConfig>("player/idle_upgrade_tokens");

    public UpgradeTokenConfig GetUpgradeTokenConfig(UpgradeType upgradeType) => TokenConfigs.First(config => config.UpgradeType == upgradeType);
}

public sealed class UpgradeTokenConfig
{
    public UpgradeType UpgradeType;
    public int TokenAmountForUpgrade = 1;
}
