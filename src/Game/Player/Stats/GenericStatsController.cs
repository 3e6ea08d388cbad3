namespace Game;

/// <summary>A source that keeps a value for each stat.</summary>
public abstract class GenericStatsController : BaseStatsController
{
    public abstract void IncreaseStat(float value, StatType statType);

    public abstract void DecreaseStat(float value, StatType statType);
}
