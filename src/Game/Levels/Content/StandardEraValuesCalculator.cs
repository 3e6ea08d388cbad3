namespace Game.Levels;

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
