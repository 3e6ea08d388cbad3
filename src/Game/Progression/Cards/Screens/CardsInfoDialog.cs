using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>The total of every card bonus, and how much of each rarity has been collected.</summary>
public sealed class CardsInfoDialog : DialogBase
{
    private const float BodyWidth = 860, ListTop = 184;

    private readonly StaticStatList _stats = new();
    private readonly List<(CardRarityAttributes Attributes, Kit.Text Label)> _counts = [];

    public CardsInfoDialog()
        : base("CARD BONUSES", UIColor.Blue, BodyWidth + 80, 1300)
    {
        var rarities = CardConfig.Current.RarityAttributes;
        float width = BodyWidth / rarities.Count;
        foreach (var (index, attributes) in rarities.Index())
        {
            var tile = Window.Body.Add(new Kit.Panel(Kit.ColoredSprite("frame", attributes.Rarity!.UiColor)).At(index * width + 3, 24, width - 6, 140));
            _counts.Add((attributes, tile.Add(new Kit.Text(size: 28).Inset(10, 14, 10, 20))));
        }

        Window.Body.Add(_stats.Inset(0, ListTop, 0, 0));
    }

    public override void Init()
    {
        base.Init();
        var cards = CardManager.Instance;
        _stats.Show(cards.StatsController.StatModifications.Where(static stat => stat.StatType != StatType.CriticalHitDamageMultiplier));
        Window.BodyHeight = ListTop + _stats.FittingHeight;
        foreach (var (attributes, label) in _counts)
        {
            var all = cards.CardConfig.CardDatas.FindAll(card => card.Rarity == attributes.Rarity);
            int owned = all.Count(card => cards.SaveController.IsCardExists(card.CardKey));
            label.Text = $"{attributes.Rarity!.Name}\n{$"{owned}/{all.Count + attributes.FakeIncrease}".SizeByPercentage(160)}";
        }
    }
}
