using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Offers the premium rewards of the steps reached in the season that has ended. Closing it starts the next season.</summary>
[Popup(PopupType.TimelinePassSeasonEnd)]
public sealed class TimelinePassSeasonEndPopup : PremiumOfferPopup
{
    public TimelinePassSeasonEndPopup()
        : base("SEASON ENDED", UIColor.Purple) => Headline.Text = "Last chance for these premium rewards!";

    public override void Exit()
    {
        base.Exit();
        Pass.TimelinePassSeasonController?.StartNextSeason();
    }

    protected override List<RewardInfo> GetRewards() => Pass.TimelinePassRewardController.GetSeasonEndPremiumRewards(Pass.Level);

    protected override void OnIAPCompleted() => RewardGranter.GrantAndShow(() =>
    {
        PassAnalytics.PremiumBought("season_end");
        var rewards = Pass.TimelinePassRewardController.ClaimSeasonEndPremiumRewards();
        Exit();
        return rewards;
    });
}
