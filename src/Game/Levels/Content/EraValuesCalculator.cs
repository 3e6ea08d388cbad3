namespace Game.Levels;

/// <summary>Combines an era's local value with the remote one.</summary>
public abstract class EraValuesCalculator
{
    public virtual float GetSpawnableValue(float own, float remote) => own * remote;

    public virtual float GetCommonKeyReward(float own, float remote) => remote;

    public virtual float GetDiamondReward(float own, float remote) => remote;

    public virtual int GetEnergyReward(int own, int remote) => remote;

    public virtual float GetHexMultiplier(float own, float remote) => remote;

    public virtual float GetEnemyHealthMultiplier(float own, float remote) => remote;

    public virtual float GetThresholdMultiplier(float own, float remote) => remote;
}

/// <summary>Applies the remote values.</summary>
public sealed class EarlyContentOpeningEraValuesCalculator : EraValuesCalculator;

/// <summary>Applies the remote values of hard era tables.</summary>
public sealed class HardEraSystemEraValuesCalculator : EraValuesCalculator;

/// <summary>Ignores the remote values.</summary>
public sealed class StandardEraValuesCalculator : EraValuesCalculator
{
    public override float GetSpawnableValue(float own, float remote) => own;

    public override float GetCommonKeyReward(float own, float remote) => own;

    public override float GetDiamondReward(float own, float remote) => own;

    public override int GetEnergyReward(int own, int remote) => own;

    public override float GetHexMultiplier(float own, float remote) => own;

    public override float GetEnemyHealthMultiplier(float own, float remote) => own;

    public override float GetThresholdMultiplier(float own, float remote) => own;
}
