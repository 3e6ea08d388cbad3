using Game.Data;

namespace Game.Progression;

/// <summary>Turns rank XP into levels and diamonds. The game doesn't create one.</summary>
/// <param name="useRankSystem">True to cap the idle upgrades; false to pay diamonds for each rank instead.</param>
public sealed class RankManager(RankSaveData saveData, RankConfig config, bool useRankSystem)
{
    public static Action? OnPlayerRankChange { get; set; }

    /// <summary>Raised with the new level, the previous level and the diamonds paid.</summary>
    public static Action<int, int, float>? OnPlayerRankLevelUp { get; set; }

    public void Init() => PlayXpIncreasedSequence();

    public void IncreaseXp(float amount)
    {
        saveData.IncreaseSavedXp(amount);
        PlayXpIncreasedSequence();
    }

    /// <summary>Gains as many levels as the XP pays for. A level that asks for no XP is the last.</summary>
    public bool TryRankLevelUp()
    {
        var saved = saveData.data;
        int before = saved.RankLevel;
        while (config.GetRequiredXpToLevelUp(saved.RankLevel) is > 0 and var need && saved.RankXp >= need)
        {
            saved.RankXp -= need;
            saved.RankLevel++;
        }

        return saved.RankLevel > before;
    }

    public bool IsIdleButtonMaxOutByRank(int level) =>
        useRankSystem && config.GetIdleButtonMaxLevel(saveData.data.RankLevel) is not RankConfig.NoLimit and var cap && level >= cap;

    private void PlayXpIncreasedSequence()
    {
        int before = saveData.data.RankLevel;
        if (TryRankLevelUp() && !useRankSystem)
        {
            OnPlayerRankChange?.Invoke();
            float reward = Enumerable.Range(before + 1, saveData.data.RankLevel - before).Sum(config.GetDiamondReward);
            CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(new(CurrencyType.Diamond, reward));
            DataManager.Instance.Save();
            OnPlayerRankLevelUp?.Invoke(saveData.data.RankLevel, before, reward);
        }

        saveData.Save();
    }
}
