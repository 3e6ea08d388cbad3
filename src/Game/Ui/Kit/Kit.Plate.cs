using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A panel, row, frame or other piece that stretches. It catches no touches.</summary>
    public class Plate : Image
    {
        public Plate(Sprite sprite) => (Sprite, Touches) = (sprite, Touches.Pass);

        public Plate(string sprite)
            : this(Assets.Get<Sprite>(sprite))
        {
        }
    }
}
