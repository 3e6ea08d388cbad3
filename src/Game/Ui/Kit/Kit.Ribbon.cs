/*
 * Sizes a ribbon and its title from the font size: at 72 it is 129.6 high and the title 244.8
 * narrower than the ribbon.
 */
using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A headline on a folded ribbon.</summary>
    public class Ribbon : Panel
    {
        public Ribbon(UIColor color, string text, float size = 72)
            : base(ColoredSprite("ribbon", color))
        {
            Size = new(820, size * 1.8f);
            Add(new Title(text, size) { Anchor = Anchor.Fill, Size = new(-size * 3.4f, 0), Position = new(0, size * 0.16f) });
        }
    }
}
