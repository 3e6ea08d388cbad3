using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>A historical period with its own warriors, road, prices and rewards.</summary>
public sealed class Era
{
    public string EraName = "";
    public EraType EraType;

    /// <summary>1-based, across all timelines.</summary>
    public int Number = 1;

    /// <summary>How many times as strong as in the first era its crowds are. The values in its level files follow it.</summary>
    public float Strength = 1;
    public EraDifficultyConfig EraDifficulty = null!;
    public EraTheme Theme = new();

    public float RareKeyReward;
    public float RankXpReward = 100;
    public float FrozenRareKeyHealth = 10;

    public WarriorTypeData LevelEndEnemyWarriorData = new();
    public WarriorTypeData WarriorTypeData = new();
    public IdlePanelData IdlePanelData = new();

    /// <summary>As in the tables, for the content check. The game uses <see cref="GetTimeMachineData"/>.</summary>
    public TimeMachineData TimeMachineData = new();
    public GateData GateData = new();
    public LevelSettings LevelSettings = new();

    // Read these through the methods below, which apply the remote values.
    public float DiamondReward { private get; init; } = 100;
    public float CommonKeyReward { private get; init; }
    public float DiamondOreHealth { private get; init; } = 10;
    public float FrozenCommonKeyHealth { private get; init; } = 10;
    public LevelEndHexData LevelEndHexData { private get; set; } = new();

    public CurrencyType IdleCurrencyType => EraDifficulty.IdleCurrencyType;

    private static EarlyContentOpeningEraRemoteConfig Remote => GameContent.Current.EraRemoteConfig;

    public string GetEraFolderName() => $"Era_{(int)EraType}";

    public string GetLevelPath(int level) => LevelFiles.GetFullLevelPath(GetEraFolderName(), level);

    public float GetDiamondReward() => Remote.GetCalculatedDiamondReward(DiamondReward, this);

    public float GetCommonKeyReward() => Remote.GetCalculatedCommonKeyReward(CommonKeyReward, this);

    public int GetEnergyReward() => Remote.GetCalculatedEnergyReward(
        EnergyRemoteConfig.Current.EnergyEraRewardsRemoteConfig.GetCurrentEraEnergyReward(EraType), this);

    public float GetDiamondOreHealth() => Remote.GetCalculatedSpawnableValue(DiamondOreHealth, this);

    public float GetFrozenCommonKeyHealth() => Remote.GetCalculatedSpawnableValue(FrozenCommonKeyHealth, this);

    public float GetEnemyHealthMultiplier() => Remote.GetEnemyHealthMultiplier(this);

    public TimeMachineData GetTimeMachineData() => TimeMachineData.ScaledBy(Remote.GetThresholdMultiplier(this));

    public LevelEndHexData GetLevelEndHexData() => LevelEndHexData.ScaledBy(Remote.GetHexMultiplier(this));
}
