using Engine;
using Game.Data;

namespace Game.Extras;

/// <summary>Turns rank XP into levels and diamonds. The game doesn't create one.</summary>
/// <param name="useRankSystem">True to cap the idle upgrades; false to pay diamonds for each rank instead.</param>
public sealed class RankManager(RankSaveData saveData, RankConfig config, bool useRankSystem)
{
    private static readonly HostEvent<Action> _playerRankChange = new();
    private static readonly HostEvent<Action<int, int, float>> _playerRankLevelUp = new();

    public static event Action OnPlayerRankChange { add => _playerRankChange.Add(value); remove => _playerRankChange.Remove(value); }

    /// <summary>Raised with the new level, the previous level and the diamonds paid.</summary>
    public static event Action<int, int, float> OnPlayerRankLevelUp { add => _playerRankLevelUp.Add(value); remove => _playerRankLevelUp.Remove(value); }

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
            _playerRankChange.Listeners?.Invoke();
            float reward = Enumerable.Range(before + 1, saveData.data.RankLevel - before).Sum(config.GetDiamondReward);
            CurrencyType.Diamond.Credit(reward);
            DataManager.Instance.Save();
            _playerRankLevelUp.Listeners?.Invoke(saveData.data.RankLevel, before, reward);
        }

        saveData.Save();
    }
}
