using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Selects a list of the inventory. Its dot tells of new items there.</summary>
public sealed class InventoryFilterButton : Kit.Pressable
{
    private const float Seconds = 0.3f, PassiveAlpha = 0.75f;

    private readonly Element _icon;
    private readonly Kit.NotificationDot _indicator = new(36) { Anchor = Anchor.TopRight, Active = false };
    private Sequence _motion;

    public InventoryFilterButton(ItemFilterType filter)
    {
        (Size, Color) = (new(120, 92), Color.Clear);
        _icon = filter switch
        {
            ItemFilterType.All => new Kit.Text("All", 34) { Size = new(96, 60) },
            ItemFilterType.ItemSet => new Kit.Text("Sets", 34) { Size = new(96, 60) },
            _ => new Image { Sprite = HeroShortcuts.GetSlotIcon(filter.AsItemSlotType()), Size = new(68), HitTest = HitTestMode.ChildrenOnly },
        };
        _icon.Alpha = PassiveAlpha;
        Children = [_icon, _indicator];
    }

    public void SetFilterView(bool isActive)
    {
        _motion.Kill();
        _motion = Sequence.Of(this)
            .Append(_icon.ScaleTo(isActive ? 1.2f : 1, Seconds).Ease(isActive ? Ease.OutBack.Overshoot(3) : Ease.InOutSine))
            .Join(_icon.FadeTo(isActive ? 1 : PassiveAlpha, Seconds));
    }

    public void ToggleIndicator(bool status) => _indicator.Active = status;
}
