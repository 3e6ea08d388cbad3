using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>Words that breathe until the player does what they say.</summary>
    public class Call : Words
    {
        public Call(string text, float size = 100)
            : base(text, size)
        {
            Look = Golden;
            Add(new ScaleUpAndDown());
        }
    }
}
