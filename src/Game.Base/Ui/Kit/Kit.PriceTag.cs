/*
 * Shows a price as one text on a coloured button sprite, orange and without text until Show
 * replaces both together.
 */
using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A price label inside a larger button; not clickable itself.</summary>
    public class PriceTag : Panel
    {
        private readonly Text _label;

        public PriceTag(float size = 36)
            : base(ColoredSprite("button", UIColor.Orange))
        {
            BorderScale = 0.66f;
            // The lower anchor keeps the text out of the bottom 9% of the sprite, and the width is
            // 24 units less than the tag's.
            Add(_label = new Text { AutoSize = new(MinFontSize, size), Anchor = Anchor.Fill with { AnchorMin = new(0, 0.09f) }, Size = new(-24, 0) });
        }

        public string Text => _label.Text;

        public void Show(UIColor color, string text)
        {
            Sprite = ColoredSprite("button", color);
            _label.Text = text;
        }
    }
}
