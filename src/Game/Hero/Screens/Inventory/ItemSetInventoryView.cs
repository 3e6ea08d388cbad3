using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The heading above a set's cards: its name, golden while the set is active.</summary>
public sealed class ItemSetInventoryView : Kit.Pressable
{
    private readonly HeroItemSet _itemSet;
    private readonly Kit.SectionHeader _label;

    public ItemSetInventoryView(HeroItemSet itemSet)
        : base(0.99f)
    {
        _itemSet = itemSet;
        _label = Add(new Kit.SectionHeader($"{itemSet.Name} {"Info".SpriteName()}").Inset(0, 0, 0, 0));
    }

    public void RefreshLabel()
    {
        _label.Sprite = Assets.Get<Sprite>(HeroShortcuts.ItemSets.IsItemSetActive(_itemSet.Key) ? "row_gold" : "row_dark");
    }
}
