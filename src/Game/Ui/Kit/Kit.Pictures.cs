using System.Numerics;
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

    /// <summary>Rays that turn slowly behind a reward.</summary>
    public class Rays : Icon
    {
        private const float SecondsForTurn = 18;

        private Tween _turning;

        public Rays(float size, float alpha = 0.3f)
            : base("rays", size) => Alpha = alpha;

        protected override void OnEnabled() => _turning = SpinBy(new(0, 0, -360), SecondsForTurn).Ease(Ease.Linear).Loop();

        protected override void OnDisabled() => _turning.Kill();
    }

    /// <summary>The red sign for news, on the top right corner of its parent, half outside.</summary>
    public class Dot : Icon
    {
        public Dot(float size = 54)
            : base("dot", size)
        {
            Pin = Pin.TopRight with { Pivot = new(0.5f) };
            Position = new(-size / 5, -size / 5);
        }
    }
}
