/*
 * Shows progress as a fill growing from the bottom, with an icon that travels along its upper edge
 * and a tag at either end. Setting Progress moves fill and icon together through their anchors, so
 * both follow the bar's height when it is resized.
 */
using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A progress bar that fills upwards, with an icon on the fill's edge and a tag at each end.</summary>
    public class VerticalProgressBar : Panel
    {
        private const float Edge = 5;

        private readonly Panel _fill;
        private readonly Icon _icon;

        public VerticalProgressBar(UIColor color, string icon, string lower, string upper)
            : base("bar")
        {
            Add(new Element { Children = [_fill = new Panel(ColoredSprite("fill", color)) { Anchor = Anchor.FillBottom }] }.Inset(Edge, Edge, Edge, Edge));
            Add(_icon = new Icon(icon, 74));
            Add(TopTag = new Tag(UIColor.Grey, upper, 30) { Anchor = Anchor.Top.WithCenterPivot(), Position = new(0, 26) });
            Add(BottomTag = new Tag(UIColor.Blue, lower, 34) { Anchor = Anchor.Bottom.WithCenterPivot(), Position = new(0, -26) });
        }

        /// <summary>The icon on the fill's edge.</summary>
        public Element Handle => _icon;

        public Tag BottomTag { get; }

        public Tag TopTag { get; }

        /// <summary>From 0 to 1.</summary>
        public float Progress
        {
            get;
            set
            {
                field = Math.Clamp(value, 0, 1);
                _fill.Visible = field > 0;
                // The upper anchor is the progress itself: 0.25 makes the fill end at a quarter of
                // its container's height.
                _fill.Anchor = Anchor.FillBottom with { AnchorMax = new(1, field) };
                // Size counts on top of the anchored area, so it has to be zero for the fill to
                // match that area exactly.
                _fill.Size = Vector2.Zero;
                // Equal minimum and maximum anchors pin the icon to a point and leave its size
                // alone.
                _icon.AnchorMin = new(0.5f, field);
                _icon.AnchorMax = new(0.5f, field);
            }
        }
    }
}
