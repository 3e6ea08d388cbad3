using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Selects a list of the inventory. Its dot tells of new items there.</summary>
public sealed class InventoryFilterButton : Kit.Pressable
{
    private readonly Element _icon;
    private readonly Kit.NotificationDot _indicator = new(36) { Anchor = Anchor.TopRight, Active = false };
    private Tween _scaleTween;

    public InventoryFilterButton(ItemFilterType filter)
    {
        (Size, Color) = (new(120, 92), Color.Clear);
        _icon = filter switch
        {
            ItemFilterType.All => new Kit.Text("All", 34) { Size = new(96, 60) },
            ItemFilterType.ItemSet => new Kit.Text("Sets", 34) { Size = new(96, 60) },
            _ => new Image { Sprite = HeroViews.GetSlotIcon(filter.AsItemSlotType()), Size = new(68), HitTest = HitTestMode.ChildrenOnly },
        };
        Children = [_icon, _indicator];
    }

    public void SetFilterView(bool isActive)
    {
        _scaleTween.Kill();
        _scaleTween = _icon.ScaleTo(isActive ? 1.2f : 1, 0.3f).Ease(isActive ? Ease.OutBack : Ease.InOutSine);
    }

    public void ToggleIndicator(bool status) => _indicator.Active = status;
}
