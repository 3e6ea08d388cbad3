using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Shows the next links of the chain as cards, which move up when the first is taken.</summary>
[Popup(PopupType.ChainOffer)]
public sealed class ChainOfferPopup : OfferPopup<ChainOffer>
{
    private const int CardCount = 4, PreviewVersion = 1;
    private const float BodyWidth = 970, CardStep = 246, CardY = 882, ScaleSeconds = 0.3f, SlideSeconds = 0.4f;

    private readonly List<ChainOfferProductUIElement> _cards = [];
    private readonly Kit.ProgressBar _progressBar = new(UIColor.Green, size: 40);
    private readonly ProductItemsRow _lastProductItems = new(150);
    private readonly Button _chestExitButton = new() { Anchor = Anchor.Fill, Color = Color.Clear, Active = false };
    private readonly Element _lastProductContainer = new Kit.Panel("panel_dark");
    private readonly FakeCurrencyLabelsContainer _currencyLabelsContainer = new();
    private Coroutine _cardRoutine;
    private Sequence _cardMotion;

    public ChainOfferPopup()
        : base("TREASURE CHAIN", UIColor.Orange, BodyWidth + 80, 1336)
    {
        CanvasOrder = 10;
        Window.Body.Add(new OfferBanner(UIColor.Blue, "chain_offer", ["diamond", "rare_key", "energy"])).At(0, 26, BodyWidth, OfferBanner.Height);
        AddCountdown(440);
        Window.Body.Add(_progressBar);
        Window.Body.Add(ChestButton.CenterAt(BodyWidth - 80, 528)).Clicked += OpenLastProductContainer;
        for (int i = 0; i < CardCount; i++)
        {
            _cards.Add(Window.Body.Add(new ChainOfferProductUIElement(Offer).CenterAt(0, CardY)));
        }

        Window.Body.Add(_lastProductContainer.At(BodyWidth - 560, 262, 560, 190));
        _lastProductContainer.Add(_lastProductItems.At(0, 14, 560, 160));
        Add(_chestExitButton).Clicked += CloseLastProductContainer;
        Add(_currencyLabelsContainer).Setup([]);
        Offer.OnChainOfferPurchased += OnChainOfferBought;
    }

    /// <summary>The card of the current link.</summary>
    public ChainOfferProductUIElement FirstCard => _cards[0];

    /// <summary>Opens the preview of the final prize.</summary>
    public Button ChestButton { get; } = new Kit.IconButton("chest", 150);

    public override void Exit()
    {
        _cardRoutine.Stop();
        _cardMotion.Kill();
        base.Exit();
        _currencyLabelsContainer.Exit();
    }

    protected override void UpdateComponents()
    {
        ChestButton.Active = Offer.OfferVersion == PreviewVersion;
        _progressBar.At(10, 506, BodyWidth - (ChestButton.Active ? 110 : 20), 66);
        _lastProductItems.Show(Offer.Products[^1].GetItems());
        _lastProductContainer.Active = _chestExitButton.Active = false;
        _currencyLabelsContainer.Init();
        ShowCards();
    }

    /// <summary>The last few links are centred.</summary>
    private Vector2 GetCardPosition(int slot)
    {
        int shown = Math.Clamp(Offer.Products.Count - Offer.GetCurrentIndex(), 1, CardCount);
        return new(BodyWidth / 2 + (slot - (shown - 1) / 2f) * CardStep, -CardY);
    }

    private void ShowCards()
    {
        int current = Offer.GetCurrentIndex();
        int count = Offer.Products.Count;
        _progressBar.Progress = current / (float)count;
        _progressBar.Text = $"{current}/{count}";
        var links = Offer.Products.Skip(current).Where(static (link, slot) => slot == 0 || !link.IsEmpty).ToList();
        foreach (var (slot, card) in _cards.Index())
        {
            card.Active = slot < links.Count;
            card.Position = GetCardPosition(slot);
            card.LocalScale = Vector3.One;
            card.IsFrozen = false;
            if (card.Active)
            {
                card.Init(links[slot], isCurrent: slot == 0);
            }
        }
    }

    private void OnChainOfferBought(int index, ChainOfferProduct link)
    {
        if (IsInitialized)
        {
            _cardRoutine = Run(MoveCardsUp());
        }
    }

    private IEnumerator<Wait> MoveCardsUp()
    {
        _cards.ForEach(static card => card.IsFrozen = true);
        yield return Wait.Frame;
        yield return Wait.Until(static () => Scenes.Find<RewardDisplayDialog>() == null); // the motion would be hidden behind it
        float progress = Offer.GetCurrentIndex() / (float)Offer.Products.Count;
        _cardMotion = Sequence.Of(this)
            .Append(FirstCard.ScaleTo(0, ScaleSeconds).Ease(Ease.InBack))
            .Join(Tween.To(_progressBar, static bar => bar.Progress, static (bar, value) => bar.Progress = value, progress, 0.2f));
        for (int slot = 1; slot < CardCount; slot++)
        {
            _cardMotion.Insert(ScaleSeconds, _cards[slot].SlideTo(GetCardPosition(slot - 1), SlideSeconds));
        }

        yield return Wait.Until(() => _cardMotion.IsDone);
        ShowCards();
        _cardMotion = Sequence.Of(this).Append(_cards[^1].ScaleTo(1, ScaleSeconds).From(Vector3.Zero).Ease(Ease.OutBack));
    }

    private void OpenLastProductContainer()
    {
        Tween.KillAll(_lastProductContainer);
        _lastProductContainer.Active = _chestExitButton.Active = true;
        _lastProductContainer.ScaleTo(1, 0.2f).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    private void CloseLastProductContainer()
    {
        Tween.KillAll(_lastProductContainer);
        _chestExitButton.Active = false;
        _lastProductContainer.ScaleTo(0, 0.17f).Ease(Ease.OutQuart).OnComplete(() => _lastProductContainer.Active = false);
    }
}
