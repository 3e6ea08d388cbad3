using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Lists every premium reward of the season and sells the premium pass.</summary>
[Popup(PopupType.TimelinePassIAP)]
public sealed class TimelinePassIAPPopup : PremiumOfferPopup
{
    private string _source = "";

    public TimelinePassIAPPopup()
        : base("PREMIUM PASS", UIColor.Orange) => Headline.Text = ChampionsManager.Instance.RemoteConfig.data.IsPremiumSlotActive
            ? "All premium rewards and a third champion slot!"
            : "All premium rewards of this season!";

    /// <summary>Does nothing for a premium player. Ends a season that is over instead, because its pass would last only until the next menu visit.</summary>
    /// <param name="source">Where the player came from, for analytics; null keeps the previous source.</param>
    public static void Open(string? source)
    {
        var popups = UIManager.Instance.PopupController;
        if (!Pass.IsPremiumUser && !Pass.TrySetTimelinePassState() && popups.GetPopupByType(PopupType.TimelinePassIAP) is TimelinePassIAPPopup popup)
        {
            popup.SetSource(source ?? popup._source);
            popups.TriggerPopup(popup);
        }
    }

    public void SetSource(string source) => _source = source;

    /// <summary>The season may have ended since the popup opened.</summary>
    protected override void Buy()
    {
        if (Pass.TrySetTimelinePassState())
        {
            Exit();
        }
        else
        {
            base.Buy();
        }
    }

    protected override List<RewardInfo> GetRewards() => Pass.TimelinePassRewardController.GetAllPremiumRewards();

    protected override void OnIAPCompleted()
    {
        PassAnalytics.PremiumBought(_source);
        AudioManager.Instance.PlayAudio(AudioTypes.CardPurchase);
        Exit();
    }
}
