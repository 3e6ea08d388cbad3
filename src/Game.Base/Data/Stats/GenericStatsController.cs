namespace Game.Data;

/// <summary>A stat source that stores an adjustable value per stat.</summary>
public abstract class GenericStatsController : BaseStatsController
{
    public void IncreaseStat(float value, StatType statType)
    {
        AddToTotal(value, statType);
        ReportChange(value, statType);
    }

    public void DecreaseStat(float value, StatType statType) => IncreaseStat(-value, statType);

    protected abstract void AddToTotal(float value, StatType statType);
}
