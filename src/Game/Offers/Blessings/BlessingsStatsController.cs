using Game.Data;

namespace Game.Offers;

/// <summary>The bonuses of the active blessings. They count only while the offer's remote switch is on.</summary>
public sealed class BlessingsStatsController(BlessingsOfferData data, BlessingsOfferRemoteData settings) : BaseStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Blessing;

    public override float GetStat(StatType statType) => settings.IsActive && IndexOf(statType) is >= 0 and var index ? data.ActiveStatModifications[index].Value : 0;

    public void SetStat(StatType statType, float value)
    {
        float before = GetStat(statType);
        data.ActiveStatModifications.RemoveAll(modification => modification.StatType == statType);
        data.ActiveStatModifications.Add(new() { StatType = statType, Value = value });
        ReportChange(GetStat(statType) - before, statType);
    }

    /// <summary>A loop instead of a lambda: stats are read for every shot.</summary>
    private int IndexOf(StatType statType)
    {
        for (int i = 0; i < data.ActiveStatModifications.Count; i++)
        {
            if (data.ActiveStatModifications[i].StatType == statType)
            {
                return i;
            }
        }

        return -1;
    }
}
