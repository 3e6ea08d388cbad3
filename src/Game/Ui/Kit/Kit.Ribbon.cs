using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A headline on a folded ribbon.</summary>
    public class Ribbon : Plate
    {
        public Ribbon(UIColor color, string text, float size = 72)
            : base(Piece("ribbon", color))
        {
            Size = new(820, size * 1.8f);
            Add(new Title(text, size) { Pin = Pin.Fill, Size = new(-size * 3.4f, 0), Position = new(0, size * 0.16f) });
        }
    }
}
