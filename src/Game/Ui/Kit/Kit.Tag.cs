/*
 * Fits a coloured label to its text: the height is fixed by the font size, while the width follows
 * the content, also when the text changes later.
 */
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A small coloured label that fits its text, for a level or a rarity.</summary>
    public class Tag : Plate
    {
        private readonly Words _label;

        public Tag(UIColor color, string text, float size = 32)
            : base(Piece("tag", color))
        {
            // Size 32 gives a height of 48 and a padding of 17.6; the width is left to Fit.
            Size = new(0, size * 1.5f);
            Layout = new Row { Padding = new(size * 0.55f, 0, size * 0.55f, 0), Align = Pin.Center };
            Fit = new ContentFit(true, false);
            Add(_label = new Words(text, size));
        }

        public void Show(int number) => _label.Write($"{number}");

        public string Text
        {
            get => _label.Text;
            set => _label.Text = value;
        }
    }
}
