namespace Game.Player;

/// <summary>A stat source that stores an adjustable value per stat.</summary>
public abstract class GenericStatsController : BaseStatsController
{
    public abstract void IncreaseStat(float value, StatType statType);

    public abstract void DecreaseStat(float value, StatType statType);
}
