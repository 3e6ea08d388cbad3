using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>An owned card with its level, bonus and duplicates.</summary>
public sealed class CardView : FlipCard
{
    private readonly Kit.Tag _newUnlockIndicator;
    private readonly Kit.Icon _maxedOutMark;

    public CardView()
    {
        _newUnlockIndicator = Add(new Kit.Tag(UIColor.Red, "NEW", 28) { LocalAngles = new(0, 0, 10) }.CenterAt(56, 32));
        _maxedOutMark = Add(new Kit.Icon("crown", 70).CenterAt(Width - 48, 42));
    }

    /// <summary>Null for a blank.</summary>
    public CardData? CardData { get; private set; }

    public void Init(CardData card)
    {
        var cards = CardManager.Instance;
        var saved = cards.SaveController.GetCardSave(card.CardKey)!;
        int maxLevel = cards.GetRarityAttributes(card).MaxLevel;
        string value = BonusText.FormatUpgradeValue(card.GetValue(Math.Min(saved.Level, maxLevel)), card.IsPercentage);
        Show(card.Rarity.UiColor, card.Sprite, BonusText.GetShortName(card.StatType), value, saved.Level);
        ShowCount(saved.CollectedCount, cards.CardConfig.GetCardCountToLevelUp(saved.Level));
        (CardData, _newUnlockIndicator.Active, _maxedOutMark.Active) = (card, saved.IsNewUnlock, saved.Level > maxLevel);
    }

    public void ShowBlank(string text)
    {
        ShowLocked(text);
        (CardData, _newUnlockIndicator.Active, _maxedOutMark.Active) = (null, false, false);
    }
}
