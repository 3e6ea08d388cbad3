using Game.Data;
using Game.Levels;
using Game.Progression;

namespace Game.Extras;

public sealed class RankSavedData
{
    /// <summary>Gathered towards the next level.</summary>
    public float RankXp;

    [ValidRange(1)] public int RankLevel = 1;
}

/// <summary>The rank's own file, outside the saved game.</summary>
public sealed class RankSaveData() : BaseSavedSO<RankSavedData>("RankSaveData")
{
    public override void Migrate(Version pastVersion)
    {
    }

    public override void InjectDefaultData() => data = new();

    public void IncreaseSavedXp(float amount)
    {
        data.RankXp += amount;
        Save();
    }

    /// <summary>Adds the XP that a card's levels and duplicates would have earned.</summary>
    public void IncreaseSavedXpForMigration(CardData card, CardSavedData saved)
    {
        int duplicates = saved.CollectedCount + Enumerable.Range(1, saved.Level - 1).Sum(CardConfig.Current.GetCardCountToLevelUp);
        IncreaseSavedXp(RankConfig.Current.GetLevelUpCardXp(card.Rarity) * saved.Level + RankConfig.Current.GetNewPurchaseCardXp(card.Rarity) * duplicates);
    }

    /// <summary>Adds the XP of everything completed before a 0-based timeline and era. A timeline's reward replaces that of its last era.</summary>
    public void IncreaseSavedXpForMigration(TimeLineEraPair progress)
    {
        var timelines = GameContent.Current.Timelines;
        float completed = Enumerable.Range(0, Math.Max(0, progress.Timeline)).Select(timelines.GetTimelineByIndex)
            .Sum(static timeline => timeline.RankXpReward + timeline.Eras.SkipLast(1).Sum(static era => era.RankXpReward));
        var current = timelines.GetTimelineByIndex(progress.Timeline);
        IncreaseSavedXp(completed + Enumerable.Range(0, Math.Max(0, progress.Era)).Sum(era => current.GetEra(era).RankXpReward));
    }
}
