/*
 * Fills the inherited grid with one view per currency and keeps a dictionary beside it for lookup.
 * Both are cleared together, before each refill and on Exit, so the dictionary doesn't keep views
 * of an earlier list.
 */
using Game.Data;

namespace Game.Ui;

/// <summary>The currency rewards of a challenge or tower screen, looked up by currency.</summary>
public class RewardDisplayContainer : RewardGrid
{
    private const int AmountTextMaxSize = 96;

    private readonly Dictionary<CurrencyType, RewardDisplayView> _rewardDisplayViews = [];

    public IReadOnlyDictionary<CurrencyType, RewardDisplayView> RewardDisplayViews => _rewardDisplayViews;

    /// <exception cref="ArgumentException">A currency is listed twice.</exception>
    public virtual void Init(List<CurrencyModification> currenciesToDisplay) => PopulateRewardDisplayViews(currenciesToDisplay);

    public void Exit() => ClearRewardDisplayViews();

    protected virtual void PopulateRewardDisplayViews(List<CurrencyModification> currencies)
    {
        ClearRewardDisplayViews();
        Show(currencies.Select(static currency => (currency.CurrencyType.AsRewardType(), (float)currency.Value)), popIn: true, AmountTextMaxSize);
        for (int i = 0; i < currencies.Count; i++)
        {
            // Pairs by position, so the grid's views must be in the order of the list. A repeated
            // currency throws here, when the grid is already filled.
            _rewardDisplayViews.Add(currencies[i].CurrencyType, Views[i]);
        }
    }

    protected virtual void ClearRewardDisplayViews()
    {
        Clear();
        _rewardDisplayViews.Clear();
    }
}
