/*
 * Combines a coloured burst sprite, tilted by 8 degrees, with a text child sized in proportion to
 * it. The base constructor takes a sprite name, hence the Name.
 */
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A starburst badge that shows a discount.</summary>
    public class DiscountBadge : Icon
    {
        public DiscountBadge(UIColor color, string text, float size = 128)
            : base(ColoredSprite("burst", color).Name, size)
        {
            LocalAngles = new(0, 0, 8);
            Add(Label = new Text(text, size * 0.27f) { Size = new(size * 0.76f, size * 0.62f) });
        }

        public Text Label { get; }
    }
}
