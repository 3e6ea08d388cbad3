using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>Remote per-era overrides, behind a remote switch. Eras without an entry keep their local values.</summary>
[Table]
public sealed class EarlyContentOpeningEraRemoteConfig : BaseRemoteSO<EraRemoteData>
{
    public bool UseEarlyContentOpeningEraRemoteConfig;

    public override void Init()
    {
        base.Init();
        UseEarlyContentOpeningEraRemoteConfig =
            RemoteConfig.GetBool("use_early_content_opening_era_remote_config", UseEarlyContentOpeningEraRemoteConfig);
    }

    public float GetThresholdMultiplier(Era era) => Sanitize(Find(era)?.ThresholdMultiplier);

    public float GetHexMultiplier(Era era) => Sanitize(Find(era)?.HexMultiplier);

    public float GetEnemyHealthMultiplier(Era era) => Sanitize(Find(era)?.EnemyHealthMultiplier);

    public float GetCalculatedSpawnableValue(float value, Era era) => value * Sanitize(Find(era)?.SpawnableMultiplier);

    public float GetCalculatedCommonKeyReward(float value, Era era) => Find(era)?.CommonKeyReward ?? value;

    public float GetCalculatedDiamondReward(float value, Era era) => Find(era)?.DiamondReward ?? value;

    public int GetCalculatedEnergyReward(int value, Era era) => Find(era)?.EnergyReward ?? value;

    private EraRemoteValues? Find(Era era) =>
        UseEarlyContentOpeningEraRemoteConfig ? data.EraRemoteDatas.ElementAtOrDefault(era.Number - 1) : null;

    /// <summary>Falls back to 1: a non-positive or non-finite multiplier would make thresholds trivial or unreachable.</summary>
    private static float Sanitize(float? multiplier) => multiplier is > 0 and < float.PositiveInfinity ? multiplier.Value : 1;
}

/// <summary>Remote per-era values. Entry i applies to the era with global index i + 1.</summary>
public sealed class EraRemoteData
{
    public List<EraRemoteValues> EraRemoteDatas = [];
}

public sealed class EraRemoteValues
{
    public int Index;
    public float HexMultiplier = 1;
    public float SpawnableMultiplier = 1;
    public float ThresholdMultiplier = 1;
    public float EnemyHealthMultiplier = 1;
    public float CommonKeyReward = 1;
    public float DiamondReward = 1;
    public int EnergyReward = 5;
}
