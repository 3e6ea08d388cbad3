/*
 * Looks up the active set at each RefreshLabel and keeps it in _itemSet. Comparing it with the
 * previous one limits the new text, icon and pop-in to a real change; a spell without a set stores
 * null, so the same set pops in again when it returns.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Names the active item set below the hero; hidden while there is none.</summary>
public sealed class ItemSetLabel : Kit.Button
{
    private readonly Kit.Icon _icon = new("stat_hero", 92) { Anchor = Anchor.Left, Position = new(-30, 6) };
    private HeroItemSet? _itemSet;

    public ItemSetLabel(Action<HeroItemSet> onClicked)
        : base(UIColor.Purple, size: 36)
    {
        Size = new(400, 68);
        // Reads the field at the time of the click, so the callback gets the set of the latest
        // refresh.
        Clicked += () => onClicked(_itemSet!);
        Add(_icon);
    }

    public void RefreshLabel()
    {
        var previous = _itemSet;
        Active = HeroShortcuts.ItemSets.TryGetActiveItemSet(out _itemSet);
        if (_itemSet != null && _itemSet != previous)
        {
            Text = $"{_itemSet.Name} Active";
            _icon.SetSprite(_itemSet.Icon);
            ScaleTo(1, 0.5f).From(0).Ease(Ease.OutBack);
        }
    }
}
