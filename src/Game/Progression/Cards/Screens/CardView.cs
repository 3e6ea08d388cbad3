using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>An owned card with its level and duplicates.</summary>
public sealed class CardView : CollectionCard
{
    private readonly Kit.NewDot _newUnlockIndicator = new(40);
    private readonly HeaderRarityLabel _rarityTag;
    private readonly Kit.Icon _maxedOutMark;

    public CardView()
    {
        Add(_newUnlockIndicator);
        _rarityTag = Add(new HeaderRarityLabel(28) { Active = false }.CenterAt(Width / 2, -18));
        _maxedOutMark = Add(new Kit.Icon("crown", 70).CenterAt(Width - 48, 42));
    }

    /// <summary>Null until the first card is shown.</summary>
    public CardData? CardData { get; private set; }

    public void Init(CardData card) => _newUnlockIndicator.Active = Show(card).IsNewUnlock;

    /// <summary>A card as it comes out of a pack, with its rarity and bonus.</summary>
    /// <param name="showsProgress">True to show also how many duplicates the next level needs.</param>
    public void InitCollected(CardData card, bool showsProgress)
    {
        var cards = CardManager.Instance;
        float value = cards.GetRarityAttributes(card).GetValue(card, cards.SaveController.GetCardLevel(card));
        _newUnlockIndicator.Active = Show(card, BonusText.FormatUpgradeValue(value, card.IsPercentage), showsProgress) is { IsNewUnlock: true, CollectedCount: 0 };
        _rarityTag.Active = true;
        _rarityTag.SetView(card.Rarity);
    }

    private CardSavedData Show(CardData card, string value = "", bool showsProgress = true)
    {
        var cards = CardManager.Instance;
        var saved = cards.SaveController.GetCardSave(card.CardKey)!;
        HasNameAtBottom = !showsProgress;
        Show(card.Rarity.UiColor, card.GetSprite(saved.Level), card.CardName, value, saved.Level);
        LevelText = $"Level {saved.Level}";
        if (showsProgress)
        {
            ShowCount(saved.CollectedCount, cards.CardConfig.GetCardCountToLevelUp(saved.Level));
        }

        CardData = card;
        _maxedOutMark.Active = saved.Level > cards.GetRarityAttributes(card).MaxLevel;
        return saved;
    }
}
