/*
 * Draws one filter as a text or a slot icon and animates its selected state. SetFilterView scales
 * the icon, fades it and, for slot icons, spreads dark copies into an outline through
 * OutlineDistance. The click and the choice of the active filter belong to HeroInventoryContainer,
 * which also switches the dot.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Selects a list of the inventory. Its dot tells of new items there.</summary>
public sealed class InventoryFilterButton : Kit.Pressable
{
    private const float Seconds = 0.3f, PassiveAlpha = 0.75f, OutlineWidth = 2;

    /// <summary>
    /// Directions of the four outline copies; each index matches the copy at the same place in the
    /// outline list.
    /// </summary>
    private static readonly Vector2[] _corners = [new(-1), new(-1, 1), new(1, -1), new(1)];

    private readonly Element _icon;

    /// <summary>Dark copies behind a slot's icon. The texts have an outline of their own.</summary>
    private readonly List<Image> _outline = [];
    private readonly Kit.NewDot _indicator = new(24) { Anchor = Anchor.TopRight, Active = false };
    private Sequence _motion;

    public InventoryFilterButton(ItemFilterType filter)
    {
        Size = new(120, 92);
        Color = Color.Clear;
        _icon = filter switch
        {
            ItemFilterType.All => new Kit.Text("All", 34) { Size = new(96, 60) },
            ItemFilterType.ItemSet => new Kit.Text("Sets", 34) { Size = new(96, 60) },
            _ => CreateSlotIcon(HeroShortcuts.GetSlotIcon(filter.AsItemSlotType())),
        };
        _icon.Alpha = PassiveAlpha;
        Children = [_icon, _indicator];
    }

    /// <summary>In canvas units; 0 hides the outline.</summary>
    private float OutlineDistance
    {
        get;
        set
        {
            field = value;
            // The list is empty for the text filters, so their outline tween changes nothing
            // visible. For a slot icon, a value of 2 moves the copy with corner (-1, 1) to (-2,
            // 2).
            for (int i = 0; i < _outline.Count; i++)
            {
                _outline[i].Visible = value > 0;
                _outline[i].Position = _corners[i] * value;
            }
        }
    }

    public void SetFilterView(bool isActive)
    {
        var ease = isActive ? Ease.OutBack.Overshoot(3) : Ease.InOutSine;
        // Stops a running animation so that two sequences don't drive the same scale, alpha and
        // outline; the new one continues from the present values.
        _motion.Kill();
        _motion = Sequence.Of(this)
            .Append(_icon.ScaleTo(isActive ? 1.2f : 1, Seconds).Ease(ease))
            .Join(OutlineTo(isActive ? OutlineWidth : 0).Ease(ease))
            .Join(_icon.FadeTo(isActive ? 1 : PassiveAlpha, Seconds));
    }

    public void ToggleIndicator(bool status) => _indicator.Active = status;

    private Tween OutlineTo(float width) =>
        Tween.To(this, static button => button.OutlineDistance, static (button, distance) => button.OutlineDistance = distance, width, Seconds);

    private Element CreateSlotIcon(Sprite sprite)
    {
        // Makes one copy per corner, hidden until the distance rises above 0.
        _outline.AddRange(_corners.Select(_ => new Image { Sprite = sprite, Size = new(68), Color = Kit.Outline, HitTest = HitTestMode.None, Visible = false }));
        // The dark copies come first among the children, so that the real icon is drawn over them.
        return new Element { Size = new(68), Children = [.. _outline, new Image { Sprite = sprite, Anchor = Anchor.Fill, HitTest = HitTestMode.None }] };
    }
}
