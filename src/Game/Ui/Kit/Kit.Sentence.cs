using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A sentence on light ground, as many lines as it takes.</summary>
    public class Sentence : Words
    {
        public Sentence(string text = "", float size = 34)
            : base(text, size)
        {
            (Look, Color, Wraps) = (TextLook.Plain, Navy, true);
        }
    }
}
