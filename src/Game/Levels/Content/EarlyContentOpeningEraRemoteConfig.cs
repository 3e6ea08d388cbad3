using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>Remote per-era overrides. Eras without an entry keep their local values.</summary>
[Table]
public sealed class EarlyContentOpeningEraRemoteConfig : BaseRemoteSO<EraRemoteData>
{
    private EraValuesCalculator _eraValuesCalculator = new StandardEraValuesCalculator();

    public override void Init()
    {
        base.Init();
        _eraValuesCalculator = GameContent.Current.EarlyContentOpening.UseEarlyContentOpeningEraRemoteConfig
            ? new EarlyContentOpeningEraValuesCalculator()
            : new StandardEraValuesCalculator();
    }

    public float GetThresholdMultiplier(Era era) =>
        Find(era) is { } remote ? SanitizeMultiplier(_eraValuesCalculator.GetThresholdMultiplier(1, remote.ThresholdMultiplier)) : 1;

    public float GetHexMultiplier(Era era) =>
        Find(era) is { } remote ? SanitizeMultiplier(_eraValuesCalculator.GetHexMultiplier(1, remote.HexMultiplier)) : 1;

    public float GetEnemyHealthMultiplier(Era era) =>
        Find(era) is { } remote ? SanitizeMultiplier(_eraValuesCalculator.GetEnemyHealthMultiplier(1, remote.EnemyHealthMultiplier)) : 1;

    public float GetCalculatedSpawnableValue(float value, Era era) =>
        Find(era) is { } remote ? _eraValuesCalculator.GetSpawnableValue(value, SanitizeMultiplier(remote.SpawnableMultiplier)) : value;

    public float GetCalculatedCommonKeyReward(float value, Era era) =>
        Find(era) is { } remote ? _eraValuesCalculator.GetCommonKeyReward(value, remote.CommonKeyReward) : value;

    public float GetCalculatedDiamondReward(float value, Era era) =>
        Find(era) is { } remote ? _eraValuesCalculator.GetDiamondReward(value, remote.DiamondReward) : value;

    public int GetCalculatedEnergyReward(int value, Era era) =>
        Find(era) is { } remote ? _eraValuesCalculator.GetEnergyReward(value, remote.EnergyReward) : value;

    private EraRemoteValues? Find(Era era) => data.EraRemoteDatas.ElementAtOrDefault(era.Number - 1);

    /// <summary>Falls back to 1: a non-positive or non-finite multiplier would make thresholds trivial or unreachable.</summary>
    private static float SanitizeMultiplier(float multiplier) => float.IsFinite(multiplier) && multiplier > 0 ? multiplier : 1;
}
