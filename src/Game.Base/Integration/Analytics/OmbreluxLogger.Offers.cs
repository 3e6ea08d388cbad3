/*
 * Reports ad availability, finished rewarded ads and the stages of a blessing, each as a single
 * call to Send with its keys and values.
 */
namespace Game.Integration;

/// <summary>Events for ads and blessings.</summary>
public sealed partial class OmbreluxLogger
{
    public void AdsNotReady(string adType, string source) => Send("ad_is_not_ready", "ad_type:text source:text", adType, source);

    /// <summary>Sent after a rewarded ad has finished and granted its reward.</summary>
    public void RwCompleted(string source) => Send("rw_ad_completed", "@base source:text", source);

    public void BlessingIconTapped() => Send("blessing_icon_tapped", "");

    public void BlessingPanelOpened() => Send("blessing_panel_opened", "");

    public void BlessingPanelClosed() => Send("blessing_panel_closed", "");

    public void BlessingActivated(int purchaseCount) => Send("blessing_activated", "@base activated_count:int", purchaseCount);

    public void BlessingDeactivated() => Send("blessing_deactivated", "@base");

    public void BlessingOfferStarted() => Send("blessing_offer_started", "@base");

    /// <summary>
    /// The keys put the activation flag before the step, the reverse of the parameters. Every key
    /// is text, so Set writes the two ints as invariant digits, and the flag is spelled out as
    /// "True" or "False".
    /// </summary>
    public void BlessingLevel(int level, int step, bool autoBlessingActive) =>
        Send("blessing_level", "main_level:text blessing_activated:text step:text", level, autoBlessingActive ? "True" : "False", step);
}
