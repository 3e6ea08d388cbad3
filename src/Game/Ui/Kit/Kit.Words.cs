using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>One line of white outlined text that shrinks to fit its rectangle.</summary>
    public class Words : Label
    {
        public Words(string text = "", float size = 44)
        {
            Text = text;
            AutoSize = new(MathF.Min(SmallestText, size), size);
            Touches = Touches.None;
        }
    }

    /// <summary>The title of a page or window.</summary>
    public class Title(string text = "", float size = 76) : Words(text, size);
}
