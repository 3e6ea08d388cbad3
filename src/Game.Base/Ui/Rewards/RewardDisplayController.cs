/*
 * Routes granted rewards to whatever should show them. Setup subscribes to the granter's display
 * requests, which arrive at DisplayRewards. A list of exactly one reward goes on to DisplayReward,
 * which picks the custom displayer registered for the type or else the shared dialog; longer lists
 * go straight to the dialog, even if some of their types have a custom displayer.
 */
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>Shows granted rewards in the shared dialog; a single reward may have a custom displayer for its type.</summary>
public sealed class RewardDisplayController
{
    private readonly Dictionary<RewardType, IRewardDisplayer> _customRewardDisplayers = [];
    private bool _isInit;

    public RewardDisplayDialog DefaultRewardDisplayDialog => UIManager.Instance.GetDialog<RewardDisplayDialog>();

    /// <summary>Display requests are ignored until this is called.</summary>
    public void Setup()
    {
        ObjectPoolManager.Instance.UiPoolData.Add(RewardDisplayView.Template, 12);
        // Call Setup only once: a second subscription would request the display of each grant
        // twice.
        RewardGranter.DisplayRequested += rewards => DisplayRewards(rewards);
        _isInit = true;
    }

    /// <summary>The first registration for a type wins.</summary>
    public void RegisterCustomRewardDisplay(RewardType rewardType, IRewardDisplayer displayer)
    {
        // None and NonConsumable are skipped without a log entry, because the first test fails
        // before TryAdd runs.
        if (rewardType is not (RewardType.None or RewardType.NonConsumable) && !_customRewardDisplayers.TryAdd(rewardType, displayer))
        {
            VaskLogger.Log($"{rewardType} already has a custom reward displayer!", LogCategoryType.UI);
        }
    }

    public IRewardDisplayer GetRelatedRewardDisplay(RewardType rewardType) =>
        _customRewardDisplayers.GetValueOrDefault(rewardType) ?? DefaultRewardDisplayDialog;

    public void DisplayReward(
        RewardType rewardType,
        float amount,
        List<RewardType>? excludeFromExitParticles = null,
        bool forceDefaultRewardDisplayer = false,
        List<RewardType>? includeToExitParticles = null)
    {
        if (_isInit)
        {
            var displayer = forceDefaultRewardDisplayer ? DefaultRewardDisplayDialog : GetRelatedRewardDisplay(rewardType);
            displayer.DisplayReward(rewardType, amount, excludeFromExitParticles, includeToExitParticles);
        }
    }

    public void DisplayRewards(
        List<(RewardType Type, float Amount)>? rewardsToDisplay,
        List<RewardType>? excludeFromExitParticles = null,
        List<RewardType>? includeToExitParticles = null)
    {
        // Matches a list of exactly one. A null or empty list fails both tests and shows nothing.
        // DisplayReward checks for Setup itself, so only the other branch has to do so here.
        if (rewardsToDisplay is [var (type, amount)])
        {
            DisplayReward(type, amount, excludeFromExitParticles, includeToExitParticles: includeToExitParticles);
        }
        else if (_isInit && rewardsToDisplay is { Count: > 1 })
        {
            DefaultRewardDisplayDialog.DisplayRewards(rewardsToDisplay, excludeFromExitParticles, includeToExitParticles);
        }
    }
}
