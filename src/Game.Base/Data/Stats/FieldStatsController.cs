namespace Game.Data;

/// <summary>A stat source that keeps each stat in a saved field of its own. A stat without a field always reads 0.</summary>
public abstract class FieldStatsController : GenericStatsController
{
    private float _unsaved;

    public override float GetStat(StatType statType) => FieldOf(statType);

    protected override void AddToTotal(float value, StatType statType) => FieldOf(statType) += value;

    /// <summary>Returns <see cref="NoField"/> for a stat that isn't saved.</summary>
    protected abstract ref float FieldOf(StatType statType);

    protected ref float NoField()
    {
        _unsaved = 0;
        return ref _unsaved;
    }
}
