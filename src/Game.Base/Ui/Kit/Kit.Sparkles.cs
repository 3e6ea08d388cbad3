/*
 * Spreads a fixed set of stars around an ellipse in the constructor; Update then only changes
 * their scale, each with its own phase.
 */
using System.Numerics;
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>Stars that twinkle near the edge of the element's rectangle, around a reward.</summary>
    public class Sparkles : Element
    {
        private const float GoldenAngle = 2.4f, TwinklesPerSecond = 0.6f;

        private readonly Icon[] _stars = new Icon[7];

        public Sparkles(float width, float height)
        {
            Size = new(width, height);
            HitTest = HitTestMode.None;
            for (int i = 0; i < _stars.Length; i++)
            {
                var direction = new Vector2(MathF.Cos(i * GoldenAngle + 0.7f), MathF.Sin(i * GoldenAngle + 0.7f));
                // Sizes cycle through 60, 82 and 104, and odd stars sit at 0.44 of the size
                // instead of 0.5, which breaks up the ring.
                _stars[i] = Add(new Icon("spark", 60 + i % 3 * 22) { Position = direction * Size * (0.5f - i % 2 * 0.06f) });
            }
        }

        protected override void Update()
        {
            for (int i = 0; i < _stars.Length; i++)
            {
                // The sine term runs from -0.2 to 1, so the cut at 0 hides a star for part of each
                // cycle of about 1.7 seconds.
                _stars[i].LocalScale = new(MathF.Max(0, 0.4f + 0.6f * (float)Math.Sin(Time.Game * TwinklesPerSecond * Math.Tau + i * 1.9)));
            }
        }
    }
}
