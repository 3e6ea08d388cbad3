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
