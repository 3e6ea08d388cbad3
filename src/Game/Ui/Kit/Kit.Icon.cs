using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>An icon that keeps its shape.</summary>
    public class Icon : Image
    {
        /// <param name="size">Its height.</param>
        public Icon(string name, float size = 96)
        {
            Touches = Touches.None;
            Show(Assets.Get<Sprite>(name), size);
        }

        /// <summary>Show another icon in the same size.</summary>
        public void Show(Sprite sprite) => Show(sprite, Size.Y);

        private void Show(Sprite sprite, float size) =>
            (Sprite, Size) = (sprite, new Vector2(size * sprite.Size.X / sprite.Size.Y, size));
    }

    /// <summary>Soft light behind something precious.</summary>
    public class Glow : Icon
    {
        public Glow(float size, float alpha = 0.55f)
            : base("glow", size) => Alpha = alpha;
    }
}
