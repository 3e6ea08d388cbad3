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
    }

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

    /// <param name="isNew">False for a duplicate, which adds nothing until it upgrades its card.</param>
    private static string Describe(CardData card, bool isNew)
    {
        string gain = isNew ? PowerGain.DescribeRise(CardGain.OfNewCard(card)) : DescribeUpgrade(card);
        string text = $"{card.CardName.SizeByPercentage(150)}\n{(gain.Length > 0 ? gain : BonusText.GetStatString(card.StatType))}";
        bool isMaxedOut = CardManager.Instance.SaveController.GetCardLevel(card) >= CardManager.Instance.GetRarityAttributes(card).MaxLevel;
        return isMaxedOut ? $"{text}\n{BonusText.GetStatString(StatType.Damage).Color(CardUpgradeDialog.DamageTextColor)}" : text;
    }

    /// <summary>Says what the duplicate is good for.</summary>
    private static string DescribeUpgrade(CardData card)
    {
        var save = CardManager.Instance.SaveController.GetCardSave(card.CardKey)!;
        int missing = CardManager.Instance.CardConfig.GetCardCountToLevelUp(save.Level) - save.CollectedCount;
        string gain = PowerGain.DescribeRise(CardGain.OfUpgrade(card));
        return missing <= 0 ? $"Upgrade it now! {gain}" : $"{missing} more to upgrade it. {gain}";
    }

    /// <summary>What the new cards of a pack add together, or else how many of its duplicates can upgrade a card.</summary>
    private string DescribePack()
    {
        float power = 1;
        for (int i = 0; i < _cards.Count; i++)
        {
            power *= IsNew(i) ? 1 + CardGain.OfNewCard(_cards[i]) : 1;
        }

        string gain = PowerGain.DescribeRise(power - 1);
        int upgrades = _cards.Distinct().Count(CardManager.Instance.SaveController.IsCardUpgradeable);
        return gain.Length > 0 ? $"{_cards.Count} CARDS! {gain}" : upgrades > 1 ? $"{upgrades} CARDS TO UPGRADE!" : $"{_cards.Count} CARDS!";
    }

    private void PlayCardPackSequence()
    {
        _hint.Active = false;
        _pack.SliceCardPack();
        AudioManager.Instance.PlayAudio(AudioTypes.CardPurchase);
        if (_cards is [var card])
        {
            Reveal(1, Fill, $"{card.Rarity.Name.ToUpperInvariant()} CARD!", Describe(card, IsNew(0)));
        }
        else
        {
            Reveal(_cards.Count, Fill, DescribePack(), "");
        }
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
