using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A stretchable (nine-slice) background, row or frame. Pointer input passes through it.</summary>
    public class Plate : Image
    {
        public Plate(Sprite sprite) => (Sprite, Touches) = (sprite, Touches.Pass);

        public Plate(string sprite)
            : this(Assets.Get<Sprite>(sprite))
        {
        }
    }
}
