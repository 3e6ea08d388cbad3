using Engine;
using Game.Data;
using Game.Integration;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>One card per blessing, over the auto-blessing's product or its remaining time.</summary>
[Popup(PopupType.Blessings)]
public sealed class BlessingsOfferPopup : OfferPopup<BlessingsOffer>
{
    private const float BodyWidth = 900, Gap = 20, FooterTop = 782, FullHeight = 1260, CardsOnlyHeight = 950;

    private readonly List<BlessingActivateView> _blessingViews = [];
    private readonly AutoBlessingProductUIElement _autoBlessingProduct = new();
    private readonly Kit.Panel _activatedView = new("panel_dark");
    private readonly AutoBlessingCountdown _countdownText = new();
    private readonly Dictionary<Element, float> _coins = [];

    public BlessingsOfferPopup()
        : base("BLESSINGS", UIColor.Purple, BodyWidth + 80, FullHeight)
    {
        float step = (BodyWidth + Gap) / Offer.Config.Blessings.Count;
        foreach (var (index, blessing) in Offer.Config.Blessings.Index())
        {
            _blessingViews.Add(Window.Body.Add(new BlessingActivateView(blessing, Offer, step - Gap).At(index * step, 28, step - Gap, BlessingActivateView.Height)));
        }

        Window.Body.Add(_autoBlessingProduct.At(0, FooterTop, BodyWidth, 296)).SetIAPProduct(PurchaseFlow.GetProduct(BlessingsOffer.AutoBlessingProductId)!);
        Window.Body.Add(_activatedView.At(0, FooterTop, BodyWidth, 296));
        _activatedView.Add(new Kit.Icon("auto_blessing", 220).CenterAt(150, 144));
        _activatedView.Add(_countdownText.At(290, 40, 570, 210));
        foreach (var (x, y, size) in new[] { (50, -70, 110), (200, -120, 76), (770, -125, 92), (910, -95, 66) })
        {
            var coin = Window.Frame.Add(new Kit.Icon("coin", size).CenterAt(x, y));
            _coins[coin] = coin.Position.Y;
        }

        Window.Dimmer.Clicked += Exit;
        Offer.OnBlessingStatusChange += blessing => RefreshView(blessing);
        Offer.OnAutoBlessingActivationChange += _ => RefreshView(null);
    }

    public IReadOnlyList<BlessingActivateView> BlessingViews => _blessingViews;

    public override void Exit()
    {
        base.Exit();
        StopCoinAnimation();
        OmbreluxLogger.Current.BlessingPanelClosed();
    }

    protected override void UpdateComponents()
    {
        RefreshView(null);
        StartCoinAnimation();
        OmbreluxLogger.Current.BlessingPanelOpened();
    }

    private void StartCoinAnimation()
    {
        StopCoinAnimation();
        foreach (var (coin, restingY) in _coins)
        {
            coin.SlideTo(coin.Position with { Y = restingY + Rng.Shared.NextInt(20) }, Rng.Shared.Range(3f, 6f)).Ease(Ease.InOutSine).Loop(-1, LoopMode.Yoyo);
        }
    }

    private void StopCoinAnimation()
    {
        foreach (var (coin, restingY) in _coins)
        {
            Tween.KillAll(coin);
            coin.Position = coin.Position with { Y = restingY };
        }
    }

    /// <param name="changed">The blessing whose card animates.</param>
    private void RefreshView(Blessing? changed)
    {
        if (!IsInitialized)
        {
            return;
        }

        _blessingViews.FindAll(view => changed == null || view.Blessing == changed).ForEach(view => view.RefreshView(withAnimation: changed != null));
        _autoBlessingProduct.Init();
        _activatedView.Active = Offer.IsAutoBlessingActive() && !BlessingsOffer.Settings.isAutoBlessingUnlimited;
        _countdownText.CountFor(TimeSpan.FromDays(Math.Min(Offer.GetAutoBlessingRemainingTime().TotalDays, 9999)));
        Window.Frame.Size = Window.Frame.Size with { Y = _activatedView.Active || _autoBlessingProduct.Active ? FullHeight : CardsOnlyHeight };
    }
}
