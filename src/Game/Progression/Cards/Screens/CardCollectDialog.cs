using Engine;
using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Opens a pack, on a tap or by itself, and reveals the cards that were just drawn.</summary>
public sealed class CardCollectDialog : CardRevealDialog<CardView>
{
    private const float AutoOpenSeconds = 2;

    private readonly CardPackUIView _pack = new() { Position = new(0, CenterY) };
    private readonly Kit.TapToContinue _hint = new() { Text = "Tap to open", Position = new(0, 330) };
    private List<CardData> _cards = [];
    private Sequence _autoOpen;

    public CardCollectDialog()
        : base("CONTINUE")
    {
        Add(_pack);
        Add(_hint);
        OfferButton.Clicked += Upgrade;
    }

    /// <summary>Raised after the dialog has closed for the upgrade of a card.</summary>
    public event Action<CardData>? UpgradeRequested;

    public bool IsPackOpen => !_hint.Active;

    public void Init(List<CardData> cards)
    {
        _cards = cards;
        _hint.Active = true;
        Init();
        _pack.Arrive(AutoOpenSeconds);
        _autoOpen.Kill();
        _autoOpen = Sequence.Of(this).Interval(AutoOpenSeconds).Callback(PlayCardPackSequence);
        AudioManager.Instance.PlayAudio(AudioTypes.CardAnimation);
    }

    public override void Exit()
    {
        _autoOpen.Kill();
        base.Exit();
    }

    protected override void OnRaycasterClick()
    {
        if (IsPackOpen)
        {
            base.OnRaycasterClick();
        }
        else
        {
            _autoOpen.Kill();
            PlayCardPackSequence();
        }
    }

    /// <summary>Says what the card has added, or will add after the upgrade that it has completed.</summary>
    private static string Describe(CardData card)
    {
        bool isUpgradeable = CardManager.Instance.SaveController.IsCardUpgradeable(card);
        var bonus = isUpgradeable ? CardGain.GetBonusOfUpgrade(card) : CardGain.GetBonusOfLast(card, 1);
        float power = isUpgradeable ? CardGain.OfUpgrade(card) : CardGain.OfDrawn([card]);
        var (stat, value) = bonus.Own > 0 ? (card.StatType, bonus.Own) : (StatType.Damage, bonus.Damage);
        return $"{card.CardName.SizeByPercentage(150)}\n{(isUpgradeable ? "Upgrade it now!\n" : "")}{PowerGain.DescribeBonus(stat, value, power)}";
    }

    /// <summary>What the pack is worth: its new cards, and the upgrades that wait for a tap.</summary>
    private string DescribePack(int upgrades)
    {
        float gain = (1 + CardGain.OfDrawn(_cards)) * (1 + CardGain.OfWaitingUpgrades()) - 1;
        string title = upgrades switch { 0 => $"{_cards.Count} CARDS!", 1 => "1 UPGRADE!", _ => $"{upgrades} UPGRADES!" };
        return $"{title} {PowerGain.DescribeRise(gain)}".TrimEnd();
    }

    private void Upgrade()
    {
        var card = _cards is [var single] ? single : CardManager.Instance.UpgradeableCards.First();
        Exit();
        UpgradeRequested?.Invoke(card);
    }

    private void PlayCardPackSequence()
    {
        _hint.Active = false;
        _pack.SliceCardPack();
        AudioManager.Instance.PlayAudio(AudioTypes.CardPurchase);
        if (_cards is [var card])
        {
            Offer(isUseful: CardManager.Instance.SaveController.IsCardUpgradeable(card), caption: "");
            Reveal(1, Fill, $"{card.Rarity.Name.ToUpperInvariant()} CARD!", Describe(card));
        }
        else
        {
            int upgrades = CardManager.Instance.UpgradeableCards.Count();
            Offer(isUseful: upgrades > 0, caption: upgrades == 1 ? "1 card waits" : $"{upgrades} cards wait");
            Reveal(_cards.Count, Fill, DescribePack(upgrades), "");
        }
    }

    private void Offer(bool isUseful, string caption)
    {
        OfferButton.Active = isUseful;
        OfferButton.Text = "UPGRADE";
        OfferButton.Caption = caption;
    }

    private Rarity Fill(CardView view, int index)
    {
        view.InitCollected(_cards[index], IsNew(index));
        return _cards[index].Rarity;
    }

    /// <summary>True for the card that was unlocked by this pack, but not for its duplicates.</summary>
    private bool IsNew(int index)
    {
        var card = _cards[index];
        var saved = CardManager.Instance.SaveController.GetCardSave(card.CardKey)!;
        return saved.IsNewUnlock && saved.CollectedCount == _cards.Count(drawn => drawn == card) - 1 && _cards.IndexOf(card) == index;
    }
}
