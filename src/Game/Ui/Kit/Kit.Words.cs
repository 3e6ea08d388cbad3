using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>White words with an outline, in one line that shrinks to its rectangle.</summary>
    public class Words : Label
    {
        public Words(string text = "", float size = 44)
        {
            Text = text;
            AutoSize = new(MathF.Min(SmallestText, size), size);
            Touches = Touches.None;
        }
    }

    /// <summary>The name of a page or window.</summary>
    public class Title(string text = "", float size = 76) : Words(text, size);
}
