/*
 * Makes a tilted badge from a coloured burst sprite, with a text whose size and room are fractions
 * of the badge's size.
 */
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A starburst badge that shows a discount.</summary>
    public class Burst : Icon
    {
        public Burst(UIColor color, string text, float size = 128)
            : base(Piece("burst", color).Name, size)
        {
            LocalAngles = new(0, 0, 8);
            Add(new Words(text, size * 0.27f) { Size = new(size * 0.76f, size * 0.36f) });
        }
    }
}
