/*
 * Sizes a coloured label by its text: the row layout adds padding at both sides, and the fitter
 * takes the width from the result.
 */
using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A small coloured label that fits its text, for a level or a rarity.</summary>
    public class Tag : Panel
    {
        private readonly Text _label;

        public Tag(UIColor color, string text, float size = 32)
            : base(ColoredSprite("tag", color))
        {
            // The width of 0 is only a start, as the fitter sets it; the height stays fixed, 48
            // for a font size of 32.
            Size = new(0, size * 1.5f);
            Layout = new Row { Padding = new(size * 0.55f, 0, size * 0.55f, 0), Align = Anchor.Center };
            Fitter = new ContentFitter(true, false);
            Add(_label = new Text(text, size));
        }

        public void Show(int number) => _label.Write($"{number}");

        public string Text
        {
            get => _label.Text;
            set => _label.Text = value;
        }
    }
}
