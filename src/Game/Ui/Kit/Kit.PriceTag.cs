/*
 * Shows a price on a coloured button sprite, orange until Show swaps sprite and text together.
 */
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A price label inside a larger button; not clickable itself.</summary>
    public class PriceTag : Plate
    {
        private readonly Words _label;

        public PriceTag(float size = 36)
            : base(Piece("button", UIColor.Orange))
        {
            BorderScale = 0.66f;
            // The text shrinks from size down to SmallestText, in a rectangle that begins 9% above
            // the bottom edge.
            Add(_label = new Words { AutoSize = new(SmallestText, size), Pin = Pin.Fill with { AnchorMin = new(0, 0.09f) }, Size = new(-24, 0) });
        }

        public string Text => _label.Text;

        public void Show(UIColor color, string text) => (Sprite, _label.Text) = (Piece("button", color), text);
    }
}
