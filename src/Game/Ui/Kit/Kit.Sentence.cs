/*
 * Restyles Words once its constructor has run, into plain navy text that wraps.
 */
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>Dark, word-wrapped text for light backgrounds.</summary>
    public class Sentence : Words
    {
        public Sentence(string text = "", float size = 34)
            : base(text, size)
        {
            (Look, Color, Wraps) = (TextLook.Plain, Navy, true);
        }
    }
}
