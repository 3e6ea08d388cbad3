using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>An owned card with its level, bonus and duplicates.</summary>
public sealed class CardView : FlipCard
{
    private readonly Kit.Tag _newUnlockIndicator;
    private readonly HeaderRarityLabel _rarityTag;
    private readonly Kit.Icon _maxedOutMark;

    public CardView()
    {
        _newUnlockIndicator = Add(new Kit.Tag(UIColor.Red, "NEW", 28) { LocalAngles = new(0, 0, 10) }.CenterAt(56, 32));
        _rarityTag = Add(new HeaderRarityLabel(28) { Active = false }.CenterAt(Width / 2, -8));
        _maxedOutMark = Add(new Kit.Icon("crown", 70).CenterAt(Width - 48, 42));
    }

    /// <summary>Null for a blank.</summary>
    public CardData? CardData { get; private set; }

    public void Init(CardData card)
    {
        var cards = CardManager.Instance;
        var saved = cards.SaveController.GetCardSave(card.CardKey)!;
        int maxLevel = cards.GetRarityAttributes(card).MaxLevel;
        string value = BonusText.FormatUpgradeValue(cards.GetBonus(card).Own, card.IsPercentage);
        Show(card.Rarity.UiColor, card.GetSprite(saved.Level), card.CardName, $"{value} {BonusText.GetShortName(card.StatType).SizeByPercentage(60)}", saved.Level);
        LevelText = $"Level {saved.Level}";
        ShowCount(saved.CollectedCount, cards.CardConfig.GetCardCountToLevelUp(saved.Level));
        CardData = card;
        _newUnlockIndicator.Active = saved.IsNewUnlock;
        _maxedOutMark.Active = saved.Level > maxLevel;
    }

    /// <summary>A card as it comes out of a pack, with its rarity's name.</summary>
    public void InitCollected(CardData card, bool isNew)
    {
        Init(card);
        _newUnlockIndicator.Active = isNew;
        _rarityTag.Active = true;
        _rarityTag.SetView(card.Rarity);
    }

    /// <summary>Names what a tap on the card leads to, if that is an upgrade.</summary>
    public void OfferUpgrade()
    {
        if (CanUpgrade)
        {
            ShowBar(UIColor.Green, "UPGRADE", 1);
        }
    }

    public void ShowBlank(string text)
    {
        ShowLocked(text);
        CardData = null;
        _newUnlockIndicator.Active = false;
        _maxedOutMark.Active = false;
    }
}
