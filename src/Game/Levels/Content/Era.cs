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

    public float DiamondReward = 100;
    public float CommonKeyReward;
    public float RareKeyReward;
    public float RankXpReward = 100;

    /// <summary>In ascending rank; empty for no caps.</summary>
    public List<RankData> IdleButtonsMaxPerLevelsPerRank = [];

    public float DiamondOreHealth = 10;
    public float FrozenCommonKeyHealth = 10;
    public float FrozenRareKeyHealth = 10;

    public LevelEndHexData LevelEndHexData = new();
    public WarriorTypeData LevelEndEnemyWarriorData = new();
    public WarriorTypeData WarriorTypeData = new();
    public IdlePanelData IdlePanelData = new();
    public TimeMachineData TimeMachineData = new();
    public GateData GateData = new();
    public LevelSettings LevelSettings = new();

    public CurrencyType IdleCurrencyType => EraDifficulty.IdleCurrencyType;

    private static GameContent Content => GameContent.Current;

    private static bool UsesRemoteConfig => Content.EarlyContentOpening.UseEarlyContentOpeningEraRemoteConfig;

    public string GetEraFolderName() => $"Era_{(int)EraType}";

    public EraSpritesData GetEraSpritesData() => new(Theme.Sprites, EraName, EraDifficulty.DifficultyType, Theme);

    public bool TryGetLevelSpawnableOverrider(out LevelSpawnableOverrider? overrider)
    {
        overrider = EraDifficulty.LevelSpawnableOverrider;
        return overrider != null;
    }

    public float GetDiamondReward() =>
        UsesRemoteConfig ? Content.EraRemoteConfig.GetCalculatedDiamondReward(DiamondReward, this) : DiamondReward;

    public float GetCommonKeyReward() =>
        UsesRemoteConfig ? Content.EraRemoteConfig.GetCalculatedCommonKeyReward(CommonKeyReward, this) : CommonKeyReward;

    public int EnergyReward => EnergyRemoteConfig.Current.EnergyEraRewardsRemoteConfig.GetCurrentEraEnergyReward(EraType);

    public int GetEnergyReward() =>
        UsesRemoteConfig ? Content.EraRemoteConfig.GetCalculatedEnergyReward(EnergyReward, this) : EnergyReward;

    public float GetDiamondOreHealth() => GetCalculatedSpawnableValue(DiamondOreHealth);

    public float GetFrozenCommonKeyHealth() => GetCalculatedSpawnableValue(FrozenCommonKeyHealth);

    public float GetCalculatedSpawnableValue(float value) =>
        UsesRemoteConfig ? Content.EraRemoteConfig.GetCalculatedSpawnableValue(value, this) : value;

    public float GetEnemyHealthMultiplier() => UsesRemoteConfig ? Content.EraRemoteConfig.GetEnemyHealthMultiplier(this) : 1;

    /// <summary>Returns a copy that the caller may modify.</summary>
    public TimeMachineData GetTimeMachineData() =>
        TimeMachineData.Copy().MultiplyThresholds(UsesRemoteConfig ? Content.EraRemoteConfig.GetThresholdMultiplier(this) : 1);

    /// <inheritdoc cref="GetTimeMachineData"/>
    public LevelEndHexData GetLevelEndHexData() =>
        LevelEndHexData.Copy().MultiplyHealths(UsesRemoteConfig ? Content.EraRemoteConfig.GetHexMultiplier(this) : 1);
}
