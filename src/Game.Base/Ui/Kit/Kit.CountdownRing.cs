/*
 * Draws a ring that empties as Progress falls, with a number in its white middle. Paint stacks
 * four filled pies around the local origin, from the largest to the smallest, and each covers the
 * middle of the one before, so no real ring shape is needed. Setting Progress only requests a
 * repaint; the number is a separate text that the owner writes through Number.
 */
using System.Numerics;
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A countdown ring around a number.</summary>
    public class CountdownRing : Element
    {
        private const int Segments = 96;
        private const float Edge = 10, HoleRatio = 0.68f;

        private static readonly Color _fullColor = Color.FromHex("#FFB01A");
        private static readonly Color _emptyColor = Color.FromHex("#3A4574");

        public CountdownRing(float size)
        {
            Size = new(size);
            // The text box is as wide as the white disc, since both derive from HoleRatio.
            Add(Number = new Text(size: size * 0.45f) { Size = new(size * HoleRatio), Color = Gold });
        }

        public Text Number { get; }

        /// <summary>The remaining fraction, from 1 down to 0.</summary>
        public float Progress
        {
            get;
            // Not clamped, so callers keep it within 0 and 1. An unchanged value skips the rebuild
            // of the geometry.
            set
            {
                if (field != value)
                {
                    field = value;
                    InvalidateGeometry();
                }
            }
        } = 1;

        protected override void Paint(QuadWriter painter)
        {
            // With a size of 200, the outline reaches 100, the colours 90 and the white disc 68,
            // which leaves a coloured band 22 wide.
            float radius = ActualSize.X / 2;
            float inside = radius - Edge;
            PaintPie(painter, radius, 1, Outline);
            PaintPie(painter, inside, 1, _emptyColor);
            // Must come after the full empty-coloured pie, which shows wherever this one has
            // ended.
            PaintPie(painter, inside, Progress, _fullColor);
            PaintPie(painter, radius * HoleRatio, 1, Color.White);
        }

        /// <param name="part">Of a whole turn, clockwise from the top.</param>
        private static void PaintPie(QuadWriter painter, float radius, float part, Color color)
        {
            var sprite = Sprite.White;
            var texCoord = sprite.SourceRect.Center;
            uint packed = color.Packed;
            var vertices = painter.Add(sprite.Texture, Segments);
            for (int i = 0; i < Segments; i++)
            {
                // Each segment is a quad of four vertices with two of them at the centre, which
                // makes it a triangle. A part of 0 puts the outer points together too, so nothing
                // shows.
                vertices[i * 4] = vertices[i * 4 + 3] = At(Vector2.Zero);
                vertices[i * 4 + 1] = At(radius * PointOnCircle(part * i / Segments));
                vertices[i * 4 + 2] = At(radius * PointOnCircle(part * (i + 1) / Segments));
            }

            Vertex At(Vector2 position) => new(new(position, 0), texCoord, packed);
        }

        /// <summary>
        /// Sine gives x and cosine y, so 0 is the top (0, 1) and a quarter turn is the right (1,
        /// 0).
        /// </summary>
        private static Vector2 PointOnCircle(float turn) => new(MathF.Sin(turn * MathF.Tau), MathF.Cos(turn * MathF.Tau));
    }
}
