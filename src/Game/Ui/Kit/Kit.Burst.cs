using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A jagged badge that tells how much cheaper something is.</summary>
    public class Burst : Icon
    {
        public Burst(UIColor tone, string text, float size = 128)
            : base(Piece("burst", tone).Name, size)
        {
            LocalAngles = new(0, 0, 8);
            Add(new Words(text, size * 0.27f) { Size = new(size * 0.76f, size * 0.36f) });
        }
    }
}
