using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A small label in a colour, as wide as its words: a level, a rarity.</summary>
    public class Tag : Plate
    {
        private readonly Words _words;

        public Tag(UIColor tone, string text, float size = 32)
            : base(Piece("tag", tone))
        {
            Size = new(0, size * 1.5f);
            Layout = new Row { Padding = new(size * 0.55f, 0, size * 0.55f, 0), Align = Pin.Center };
            Fit = new ContentFit(true, false);
            Add(_words = new Words(text, size));
        }

        public void Show(int number) => _words.Write($"{number}");

        public string Text
        {
            get => _words.Text;
            set => _words.Text = value;
        }
    }
}
