using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Offers the premium rewards of the steps reached in the season that has ended. Closing it starts the next season.</summary>
[Popup(PopupType.TimelinePassSeasonEnd)]
public sealed class TimelinePassSeasonEndPopup() : PremiumOfferPopup("SEASON ENDED", UIColor.Purple)
{
    public override void Init()
    {
        Headline.Text = $"You reached {$"level {Pass.Level}".Color(Kit.Gold)}! Last chance for its premium rewards.";
        Footnote.Text = "Your free rewards have been collected.";
        base.Init();
    }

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
