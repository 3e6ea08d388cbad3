using Game.Core;

namespace Game.Hero;

/// <summary>Counts how often each chest was opened.</summary>
public abstract class ChestCounter(List<ChestSavedData> counters)
{
    public int GetBoughtChestCount(ChestData chestData) => Find(chestData)?.Count ?? 0;

    public int GetTotalBoughtChestCount() => (int)Math.Min(counters.Sum(static counter => (long)counter.Count), int.MaxValue);

    public void IncreaseBoughtChestCount(ChestData chestData)
    {
        if (Find(chestData) is { } counter)
        {
            counter.Count++;
        }
        else
        {
            counters.Add(new() { ChestKey = chestData.ChestKey, Count = 1 });
        }
    }

    protected static void ReportOpened(ChestData chestData) => HeroReports.Raise(chest: new(true, chestData.RelatedKeyType));

    private ChestSavedData? Find(ChestData chestData) => counters.Find(chestData.ChestKey, static (counter, key) => counter.ChestKey == key);
}
