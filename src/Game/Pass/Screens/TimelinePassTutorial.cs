using Engine;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Tutorials;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Opens the pass, claims its first reward, and shows the track, the quests and the premium button.</summary>
public sealed class TimelinePassTutorial() : BaseTutorial(TutorialType.TimelinePass)
{
    private const float ScrollSeconds = 3.5f;

    public override bool IsFeatureActive => TimelinePassConfig.RemoteConfig.data.IsActive;

    protected override bool IsTutorialRunFlagSet => TimelinePassManager.Instance.SeasonInProgress && TimelinePassManager.Instance.EndTime > TimelinePassScheduler.Now;

    private static TimelinePassPopup Popup => TimelinePassPopup.Current;

    private static RewardContainerUIElement? FirstReward => Popup.PassTab.FindRow(0)?.FreeRewardContainer;

    protected override void ConstructTutorialStages()
    {
        AddMenuButton("Opens home panel", NavigationState.Home, 0.3f);
        AddDelayedButton("Open Timeline Pass popup", static () => UIManager.Instance.HomePanel.GetWidget<RewardsTabHomeButton>(), 0.2f, 0.1f, say: "The season pass is open. Take a look!");
        if (TimelinePassManager.Instance.TimelinePassRewardController.StepCollectionData.StepDatas is [{ freeStatus: StepStatus.Claimable }, ..])
        {
            AddObjects("Claim first free reward", static () => [Popup.PassTab.Reveal(0)?.FreeRewardContainer],
                static () => FirstReward?.ClaimButton, 0.4f, say: "Every level brings a reward. This one is yours!");
            AddDelayedButton("Exit reward display dialog", static () => Scenes.Find<DialogBase>()?.ExitButton, 0.4f); // champion tokens open one of their own
        }

        AddAction("Scroll rewards", static () => Popup.PassTab.ScrollRect.DoFocusOnBottom(ScrollSeconds, Ease.InOutQuint));
        AddDelayedButton("Click on quest tab button", static () => Popup.QuestsTab.TabButton, ScrollSeconds, say: "Quests earn the experience for new levels.");
        AddAction("Scroll quests", static () => Popup.QuestsTab.ScrollToEnd(ScrollSeconds));
        if (!TimelinePassManager.Instance.IsPremiumUser)
        {
            AddPricedButton("Point at iap button", static () => Popup.ActivateIAPButton, ScrollSeconds, say: "Premium adds a second reward to every level.");
        }
    }
}
