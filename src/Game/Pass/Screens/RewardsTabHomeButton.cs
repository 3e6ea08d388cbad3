using Game.Screens;
using Game.Ui;

namespace Game.Pass.Screens;

[HomeWidget(HomeArea.Left, order: 0)]
public sealed class RewardsTabHomeButton() : TimelinePassHomeButton("pass")
{
    protected override bool HasNotification => Pass.TimelinePassRewardController.IsAnyRewardClaimable() || Pass.TimelinePassRewardController.IsExtraRewardClaimable();

    protected override TabBase GetTab(TimelinePassPopup popup) => popup.PassTab;
}
