using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A headline on a folded ribbon.</summary>
    public class Ribbon : Panel
    {
        private readonly Title _title;

        public Ribbon(UIColor color, string text, float size = 72)
            : base(ColoredSprite("ribbon", color))
        {
            Size = new(820, size * 1.8f);
            Add(_title = new Title(text, size) { Anchor = Anchor.Fill, Size = new(-size * 3.4f, 0), Position = new(0, size * 0.16f) });
        }

        public string Text
        {
            get => _title.Text;
            set => _title.Text = value;
        }

        /// <summary>Turn off for a text with a unit: "80m" are metres, "80M" millions.</summary>
        public bool AllCaps
        {
            init => _title.AllCaps = value;
        }

        public void Show(UIColor color, string text)
        {
            Sprite = ColoredSprite("ribbon", color);
            _title.Text = text;
        }
    }
}
