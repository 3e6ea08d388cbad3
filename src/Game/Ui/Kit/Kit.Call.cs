using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A pulsing call to action, such as "TAP TO START".</summary>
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
