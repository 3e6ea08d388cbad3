/*
 * Builds one particle effect with an emitter for each colour in the palette, then fires it from
 * three points spread across the width. The element only hosts the particles and starts nothing by
 * itself; each Burst call emits anew on the same particle object.
 */
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>Paper confetti over the whole screen, for victories and unlocks.</summary>
    public class Confetti : Element
    {
        private const int PiecesPerColor = 14;

        private static readonly string[] _colors = ["#FFD75E", "#4CC35A", "#3E8EF0", "#E5484D", "#FFFFFF"];

        /// <summary>
        /// Start and end colour are equal, so a piece keeps its colour for its whole life and
        /// changes only in size.
        /// </summary>
        private readonly ScreenParticles _particles = new()
        {
            Effect = new Effect("confetti", Array.ConvertAll(_colors, static color => new Emitter
            {
                Lifetime = new(1.2f, 2.2f),
                Speed = new(500, 1900),
                Spread = 70,
                Gravity = 900,
                Drag = 1.6f,
                Size = new(16, 34),
                AngularSpeed = 500,
                StartColor = Color.FromHex(color),
                EndColor = Color.FromHex(color),
                SizeOverLife = new(1, 1, 0.4f),
            })),
        };

        public Confetti()
        {
            // Covers the parent but takes no pointer input, so the interface below stays usable
            // during a burst.
            Anchor = Anchor.Fill;
            HitTest = HitTestMode.None;
            Children = [_particles];
        }

        /// <param name="centerY">Height of the three bursts above the middle of the screen.</param>
        public void Burst(float centerY)
        {
            // Fractions of the screen width: on a screen of 1000 by 2000, a centerY of 200 gives
            // bursts at (150, 1200), (500, 1200) and (850, 1200).
            foreach (float x in (ReadOnlySpan<float>)[0.15f, 0.5f, 0.85f])
            {
                _particles.Emit(PiecesPerColor, new(Screen.Width * x, Screen.Size.Y / 2 + centerY));
            }
        }
    }
}
