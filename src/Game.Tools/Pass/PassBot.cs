/*
 * Collects what the season pass has ready between runs, through the pass popup. BetweenRuns leaves
 * early unless a season is running and something is claimable, then claims quests before steps, so
 * that rewards reached through the quests are collected in the same visit. Both claim loops search
 * the live pass data again after each tap.
 */
using Engine;
using Game.Data;
using Game.Pass;
using Game.Pass.Screens;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Claims finished quests and reached rewards.</summary>
internal sealed class PassBot : IAutoPlayerBehaviour
{
    public int Order => -10;

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    private static TimelinePassPopup Popup => TimelinePassPopup.Current;

    public IEnumerator<Wait> BetweenRuns()
    {
        if (!Pass.SeasonInProgress || !(Pass.QuestManager.IsAnyQuestClaimable || Pass.TimelinePassRewardController.IsAnyRewardClaimable()))
        {
            yield break;
        }

        yield return Wait.For(Bot.Tap(UIManager.Instance.HomePanel.GetWidget<QuestsHomeButton>()!));
        if (Popup.IsInitialized) // else the tap ended the season
        {
            yield return Wait.Seconds(Popup.ShowUpTime);
            yield return Wait.For(ClaimQuests());
            yield return Wait.For(ClaimSteps());
            Bot.Report(AutoFeature.Pass, $"mode=pass level={Pass.Level}");
        }
    }

    private static IEnumerator<Wait> ClaimQuests()
    {
        // A claimed quest must stop being claimable for the loop to move on. Reveal brings the
        // quest's view up before its button is tapped.
        while (Pass.QuestManager.GetCompletedQuests().Find(static quest => quest.IsClaimable) is { } quest)
        {
            yield return Wait.For(Bot.Tap(Popup.QuestsTab.Reveal(quest)!.ClaimButton));
        }
    }

    private static IEnumerator<Wait> ClaimSteps()
    {
        yield return Wait.For(Bot.Tap(Popup.PassTab.TabButton));
        // Looks at the free status alone, so premium rewards are left unclaimed.
        while (Pass.TimelinePassRewardController.StepCollectionData.StepDatas.Find(static step => step.freeStatus == StepStatus.Claimable) is { } step)
        {
            yield return Wait.For(Bot.Tap(Popup.PassTab.Reveal(step.index)!.FreeRewardContainer!.ClaimButton));
            // Closes what the reward opened but keeps the pass popup, which the next pass of the
            // loop taps again.
            yield return Wait.For(Bot.CloseModals(keep: Popup));
        }
    }
}
