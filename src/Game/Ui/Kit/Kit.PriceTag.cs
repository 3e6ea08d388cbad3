using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A price on something larger that is pressed as a whole.</summary>
    public class PriceTag : Plate
    {
        private readonly Words _words;

        public PriceTag(float size = 36)
            : base(Piece("button", UIColor.Orange))
        {
            BorderScale = 0.66f;
            Add(_words = new Words { AutoSize = new(SmallestText, size), Pin = Pin.Fill with { AnchorMin = new(0, 0.09f) }, Size = new(-24, 0) });
        }

        public string Text => _words.Text;

        public void Show(UIColor tone, string text) => (Sprite, _words.Text) = (Piece("button", tone), text);
    }
}
