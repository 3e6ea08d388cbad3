using System.Numerics;
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>An icon that keeps its sprite's aspect ratio.</summary>
    public class Icon : Image
    {
        /// <param name="size">The icon's height.</param>
        public Icon(string name, float size = 96)
        {
            HitTest = HitTestMode.None;
            SetSprite(Assets.Get<Sprite>(name), size);
        }

        /// <summary>Changes the sprite, keeping the height.</summary>
        public void SetSprite(Sprite sprite) => SetSprite(sprite, Size.Y);

        private void SetSprite(Sprite sprite, float size)
        {
            Sprite = sprite;
            Size = new Vector2(size * sprite.Size.X / sprite.Size.Y, size);
        }
    }

    /// <summary>A soft glow to put behind an item.</summary>
    public class Glow : Icon
    {
        public Glow(float size, float alpha = 0.55f)
            : base("glow", size) => Alpha = alpha;
    }
}
