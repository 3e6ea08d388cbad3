using Engine;
using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Names the active item set below the hero; hidden while there is none.</summary>
public sealed class ItemSetLabel : Kit.Button
{
    private HeroItemSet? _itemSet;

    public ItemSetLabel(Action<HeroItemSet> onClicked)
        : base(UIColor.Purple, size: 36) => (Size, Clicked) = (new(380, 68), () => onClicked(_itemSet!));

    public void RefreshLabel()
    {
        var previous = _itemSet;
        Active = HeroViews.ItemSets.TryGetActiveItemSet(out _itemSet);
        if (_itemSet != null && _itemSet != previous)
        {
            Text = $"{_itemSet.Name} Active";
            ScaleTo(1, 0.5f).From(0).Ease(Ease.OutBack);
        }
    }
}
