/*
 * Plays the home screen's two offers between runs by tapping the same buttons a player would.
 * BetweenRuns handles blessings first, then the chain, and starts each only while its offer is
 * active. Open is shared by both: it taps a home panel widget and waits the popup's show-up time,
 * so the caller can look the popup up straight after.
 */
using Engine;
using Game.Offers;
using Game.Offers.Screens;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Watches a video for each lapsed blessing, and takes the chain's free links.</summary>
internal sealed class OffersBot : IAutoPlayerBehaviour
{
    public IEnumerator<Wait> BetweenRuns()
    {
        var blessings = OfferManager.Instance.GetOffer<BlessingsOffer>();
        var chain = OfferManager.Instance.GetOffer<ChainOffer>();
        if (blessings.IsActivate() && blessings.IsAnyBlessingInactive())
        {
            yield return Wait.For(ActivateBlessings(blessings));
        }

        // A link is free when its product has no IapProduct. The index is read again on each pass,
        // so the loop stops at the first paid link or once the offer ends.
        while (chain.IsActivate() && chain.Products[chain.GetCurrentIndex()].IapProduct == null)
        {
            yield return Wait.For(Open<ChainOfferButton>());
            yield return Wait.For(Bot.Tap(Scenes.Find<ChainOfferPopup>()!.FirstCard.PurchaseButton));
            Bot.UsedFeatures.Add(AutoFeature.Chain);
            yield return Wait.For(Bot.Settle());
        }
    }

    private static IEnumerator<Wait> Open<TButton>()
        where TButton : Element
    {
        yield return Wait.For(Bot.Tap(UIManager.Instance.HomePanel.GetWidget<TButton>()!));
        yield return Wait.Seconds(PopupSettings.Current.data.showUpTime);
    }

    private static IEnumerator<Wait> ActivateBlessings(BlessingsOffer offer)
    {
        yield return Wait.For(Open<BlessingsButton>());
        foreach (var card in Scenes.Find<BlessingsOfferPopup>()!.BlessingViews.Where(static card => card.Button.Active))
        {
            yield return Wait.For(Bot.Tap(card.Button));
            // The tap only starts the video, so the offer itself is asked whether the blessing
            // took effect.
            yield return Wait.For(Bot.WaitFor(() => offer.IsBlessingActive(card.Blessing), "the blessing's video"));
            Bot.UsedFeatures.Add(AutoFeature.Blessings);
        }

        yield return Wait.For(Bot.Settle());
    }
}
