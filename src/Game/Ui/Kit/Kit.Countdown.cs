/*
 * Draws a countdown as flat discs painted over each other, with a number in the middle. A new
 * Share marks the look as changed, and Paint then builds the shapes from it. Number is not tied to
 * Share, so the caller writes both.
 */
using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A ring that empties clockwise around a number.</summary>
    public class Countdown : Element
    {
        private const int Steps = 96;
        private const float Edge = 10, HoleShare = 0.68f;

        private static readonly Color full = Color.Hex("#FFB01A"), empty = Color.Hex("#3A4574");

        public Countdown(float size)
        {
            Size = new(size);
            Add(Number = new Words(size: size * 0.45f) { Size = new(size * HoleShare), Color = Gold });
        }

        public Words Number { get; }

        /// <summary>What is left, from 1 to 0.</summary>
        public float Share
        {
            get;
            set
            {
                // An unchanged value costs no repaint. The value is not clamped, so callers keep
                // it from 0 to 1.
                if (field != value)
                {
                    field = value;
                    MarkLook();
                }
            }
        } = 1;

        protected override void Paint(Painter painter)
        {
            // Each disc covers the middle of the ones before, so the order matters. At size 200
            // the radii are 100, 90 and 68, which leaves an outline 10 wide and a ring 22 wide.
            float radius = ActualSize.X / 2, inside = radius - Edge;
            PaintRing(painter, 0, radius, 0, 1, Ink);
            PaintRing(painter, 0, inside, 0, 1, empty);
            PaintRing(painter, 0, inside, 0, Share, full);
            PaintRing(painter, 0, radius * HoleShare, 0, 1, Color.White);
        }

        /// <summary>A part of a ring; from and to count clockwise from the top.</summary>
        private static void PaintRing(Painter painter, float inner, float outer, float from, float to, Color color)
        {
            var sprite = Sprite.White;
            // Every corner uses the same point of the white sprite, so only the colour shows.
            var (texture, packed) = (sprite.Place.Center, color.Packed);
            var corners = painter.Add(sprite.Picture, Steps);
            for (int i = 0; i < Steps; i++)
            {
                // A piece ends exactly where the next one starts, so there are no gaps. A full
                // turn has steps of 3.75 degrees; a shorter part has finer ones. With an inner
                // radius of 0 each piece narrows to a triangle.
                var (start, end) = (On(from + (to - from) * i / Steps), On(from + (to - from) * (i + 1) / Steps));
                corners[i * 4] = At(start * inner);
                corners[i * 4 + 1] = At(start * outer);
                corners[i * 4 + 2] = At(end * outer);
                corners[i * 4 + 3] = At(end * inner);
            }

            Corner At(Vector2 place) => new(new(place, 0), texture, packed);
        }

        /// <summary>
        /// Sine for x and cosine for y put 0 at the top and 0.25 at the right, hence clockwise.
        /// </summary>
        private static Vector2 On(float turn) => new(MathF.Sin(turn * MathF.Tau), MathF.Cos(turn * MathF.Tau));
    }
}
