/*
 * Draws one equipment slot as a tile whose presses go to the tab controller with the slot's type.
 * ShowItem and ShowEmpty redraw the tile and record its look in _shown, which decides whether the
 * next item bounces in.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>One equipment slot beside the hero: the worn item, or a faded hint of what belongs there.</summary>
public sealed class ItemSlotView : Element
{
    public const float Side = 176;

    private readonly HeroItemSlotType _slotType;
    private readonly Kit.NewDot _indicator = new() { Active = false };
    /// <summary>
    /// Null until the first draw, so the first item shown does not bounce. An emptied slot holds a
    /// value with a null icon, so an item put there later does.
    /// </summary>
    private (UIColor Color, Sprite? Icon)? _shown;

    public ItemSlotView(BaseHeroTabController controller, HeroItemSlotType slotType)
    {
        _slotType = slotType;
        Size = new(Side);
        Button = Add(new Kit.ItemTile(Side) { OnClick = () => controller.OnItemSlotClicked(slotType) });
        Button.Add(_indicator);
    }

    public Kit.ItemTile Button { get; }

    public void ShowItem(UIColor color, Sprite icon)
    {
        Button.Show(color, icon);
        if (_shown != null && _shown != (color, icon))
        {
            ScaleTo(1, 0.45f).From(1.35f).Ease(Ease.OutBack);
        }

        _shown = (color, icon);
    }

    public void ShowEmpty()
    {
        Button.ShowEmpty(HeroShortcuts.GetSlotIcon(_slotType));
        _shown = (UIColor.Unset, null);
    }

    public void ToggleIndicator(bool status) => _indicator.Active = status;
}
