/*
 * Describes gallery pages for the offers, each in a chosen state. Page fills in the common
 * settings and leaves the work to Show, which waits for the offers, changes their data, triggers
 * the popup and then runs an optional follow-up. Anything the popup should display on opening
 * belongs in prepare, and anything that needs it open, such as a tap, belongs in then. Remote
 * values and other progress are set on single pages.
 */
using Engine;
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tools;

internal sealed class OfferPages : IGalleryPages
{
    /// <summary>
    /// Remote value for the unlimited page, which otherwise has the same setup as the automatic
    /// blessings page.
    /// </summary>
    private const string Unlimited = """{"IsActive":true,"isAutoBlessingUnlimited":true}""";

    /// <summary>
    /// Pages that name no popup use PopupType.Default and show the home screen or the shop. A
    /// page's own Progress replaces the one set in Page.
    /// </summary>
    public IEnumerable<GalleryPage> Pages =>
    [
        Page("offer-home") with { Progress = (3, 3, 12) },
        Page("offer-timeline-1", PopupType.TimelineOffer) with { Progress = (1, 5, 5) },
        Page("offer-timeline-2", PopupType.TimelineOffer) with { Progress = (2, 4, 5) },
        Page("offer-timeline-3", PopupType.TimelineOffer),
        Page("offer-one-plus-one", PopupType.OnePlusOneOffer),
        Page("offer-one-plus-one-bought", PopupType.OnePlusOneOffer, static data => data.OnePlusOneOfferData.PurchasedProductCount = 1),
        Page("offer-jar-empty", PopupType.EnergyJar),
        Page("offer-jar-filling", PopupType.EnergyJar, static data => data.EnergyJarOfferData.collected = 18),
        Page("offer-jar-full", PopupType.EnergyJar, static data => data.EnergyJarOfferData.collected = 30),
        Page("offer-energy-cap", PopupType.EnergyCapOffer),
        Page("offer-energy-cap-shop", prepare: static _ => UIManager.Instance.Navigation.SlideTo(NavigationState.Shop)),
        Page("offer-energy-cap-bought", prepare: static _ => PurchaseFlow.RequestPurchase(EnergyCapOffer.ProductId), then: static () => Bot.CloseModals()),
        Page("offer-energy-cap-bought-shop", prepare: static _ => PurchaseFlow.RequestPurchase(EnergyCapOffer.ProductId), then: OpenShop),
        Page("offer-energy-cap-out-of-energy", PopupType.OutOfEnergy),
        Page("offer-chain", PopupType.ChainOffer),
        Page("offer-chain-end", PopupType.ChainOffer, static data => data.ChainOfferData.ChainIndex = 5),
        Page("offer-chain-prize", PopupType.ChainOffer, then: static () => Bot.Tap(Scenes.Find<ChainOfferPopup>()!.ChestButton)),
        Page("offer-chain-version-2", PopupType.ChainOffer) with { Remote = new() { ["chain_offer_config"] = """{"IsActive":true,"Version":2}""" } },
        Page("offer-chain-no-energy", PopupType.ChainOffer) with { Remote = new() { ["use_energy_system"] = "false" } },
        Page("offer-blessings-inactive", PopupType.Blessings),
        Page("offer-blessings", PopupType.Blessings, static _ => Bless(0, times: 4)),
        Page("offer-blessings-home", prepare: static _ => Bless(0, times: 1)),
        Page("offer-blessings-auto", PopupType.Blessings, static _ => BlessAutomatically()),
        Page("offer-blessings-unlimited", PopupType.Blessings, static _ => BlessAutomatically()) with { Remote = new() { ["blessings_offer_config"] = Unlimited } },
        Page("offer-blessings-compensation", PopupType.BlessingCompensation),
        Page("offer-no-ads", PopupType.NoAds),
        Page("offer-starter-pack", PopupType.StarterPack),
        Page("offer-timeline-pack", PopupType.TimelinePack),
        Page("offer-special", PopupType.SpecialOffer),
    ];

    /// <summary>
    /// Looked up on each access, so it may be used only once OfferManager exists; the callbacks
    /// here run after the wait in Show.
    /// </summary>
    private static BlessingsOffer Blessings => OfferManager.Instance.GetOffer<BlessingsOffer>();

    private static GalleryPage Page(string name, PopupType popup = PopupType.Default, Action<OffersData>? prepare = null, Func<IEnumerator<Wait>>? then = null) => new(name)
    {
        Progress = (3, 3, 5),
        Script = () => Show(popup, prepare, then),
        Ready = () => popup == PopupType.Default || UIManager.Instance.PopupController.GetPopupByType(popup)!.IsInitialized,
        SettleSeconds = 2,
    };

    private static IEnumerator<Wait> Show(PopupType popup, Action<OffersData>? prepare, Func<IEnumerator<Wait>>? then)
    {
        yield return Wait.Seconds(2.5f); // offers activate on their first tick, and a hard era greets the player first
        // Runs before the popup is triggered, so that it opens on the prepared data, such as a jar
        // holding 18.
        prepare?.Invoke(OffersData.Current);
        UIManager.Instance.PopupController.TriggerPopupByType(popup);
        if (then != null)
        {
            // Gives the popup a second to open before the follow-up taps or closes something.
            yield return Wait.Seconds(1);
            yield return Wait.For(then());
        }
    }

    private static IEnumerator<Wait> OpenShop()
    {
        // Popups left by the purchase are closed first, so that none covers the shop.
        yield return Wait.For(Bot.CloseModals());
        UIManager.Instance.Navigation.SlideTo(NavigationState.Shop);
    }

    /// <summary>
    /// The index counts from 0 in the configured list, and the same blessing is activated the given
    /// number of times; zero times does nothing.
    /// </summary>
    private static void Bless(int index, int times)
    {
        for (int i = 0; i < times; i++)
        {
            Blessings.ActivateBlessing(Blessings.Config.Blessings[index]);
        }
    }

    private static void BlessAutomatically()
    {
        // Activates the second configured blessing a hundred times before automatic blessing is
        // switched on.
        Bless(1, times: 100);
        Blessings.ActivateAutoBlessing();
    }
}
