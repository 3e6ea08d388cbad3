using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>The card collection above the buttons that buy more.</summary>
[PanelTab(NavigationState.Cards, 0)]
public sealed class CardsTab() : PanelTabBase("CARDS")
{
    private const float TutorialDiamonds = 200;

    private List<CardData> _collected = [];

    /// <summary>Null until the tab is first shown.</summary>
    public CardsDisplayContainer? CardsDisplayContainer { get; private set; }

    /// <summary>Null until the tab is first shown.</summary>
    public PurchaseButtons? CardPurchaseButtonsContainer { get; private set; }

    public CardCollectDialog CardCollectDialog => GetDialog<CardCollectDialog>();

    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    protected override bool ShowsIndicator => !IsLocked && CurrencyType.Diamond.CanPay(Cards.CardConfig.CardPrice);

    private static CardManager Cards => CardManager.Instance;

    private static CurrencyManager Currencies => CurrencyManager.Instance;

    /// <summary>The tutorial pays for the first two cards.</summary>
    public static void SetDiamondToPurchaseMinimum2Cards()
    {
        if (!CurrencyType.Diamond.CanPay(TutorialDiamonds))
        {
            Currencies.SetCurrency(new(CurrencyType.Diamond, TutorialDiamonds));
            DataManager.Instance.Save();
        }
    }

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        base.Setup(tabButton, panel);
        CardManager.OnCardDataChanged += OnCardDataChanged;
        WatchCurrencies(RefreshIndicator, CurrencyType.Diamond);
        WatchCurrencies(RefreshPrices, CurrencyType.CardPack);
    }

    public override void OnParentPanelFocused() => SetIndicator(false);

    public override void OnParentPanelUnfocused() => RefreshIndicator();

    public void InitCardUpgradePanel(CardData card)
    {
        GetDialog<CardUpgradeDialog>().Init(card);
        Cards.Inspected(card);
    }

    /// <summary>Shows cards that have just been drawn.</summary>
    internal void Reveal(List<CardData> cards)
    {
        _collected = cards;
        CardCollectDialog.OnExit -= PulseCollected; // it may have been opened before
        CardCollectDialog.OnExit += PulseCollected;
        CardCollectDialog.Init(cards);
    }

    protected override void Build()
    {
        CardsDisplayContainer = Content.Add(new CardsDisplayContainer(InitCardUpgradePanel).Inset(0, 0, 0, PurchaseButtons.Height));
        CardPurchaseButtonsContainer = Content.Add(new PurchaseButtons("1 CARD", "10 CARDS", Purchase));
        Content.Add(new Kit.IconButton("info", 84) { OnClick = () => GetDialog<CardsInfoDialog>().Init() }.CenterAt(1004, 46));
    }

    protected override void OnShown()
    {
        Panel.HeaderLabel.OverrideHeaderText("CARDS\n<size=33%><color=#CFE6FF>(PERMANENT)");
        CardsDisplayContainer!.Refresh();
        RefreshPrices();
    }

    private void OnCardDataChanged(SerializableGuid key)
    {
        if (IsShown)
        {
            CardsDisplayContainer!.Refresh();
        }
    }

    private void RefreshPrices()
    {
        if (IsShown)
        {
            CardPurchaseButtonsContainer!.SetPrices(Cards.GetPrice(1), Cards.GetPrice(CardManager.BundleCardAmount));
        }
    }

    private void Purchase(int amount)
    {
        if (Cards.PurchaseCards(amount) is { Count: > 0 } cards)
        {
            Reveal(cards);
        }
    }

    private void PulseCollected() => CardsDisplayContainer!.Pulse(_collected);
}
