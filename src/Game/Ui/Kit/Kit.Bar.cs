using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A horizontal progress bar with a text on it.</summary>
    public class Bar : Plate
    {
        private const float Edge = 5;

        /// <summary>Minimum width of the fill, in bar heights; a narrower fill would lose its rounded ends.</summary>
        private const float MinFillAspect = 0.8f;

        private readonly Plate _fill;
        private readonly Words _label;

        public Bar(UIColor color, string text = "", float size = 32)
            : base("bar") => Children =
            [
                new Element { Children = [_fill = new Plate(Piece("fill", color))] }.Inside(Edge, Edge, Edge, Edge),
                _label = new Words(text, size) { Pin = Pin.Fill, Size = new(-20, 0) },
            ];

        public string Text
        {
            get => _label.Text;
            set => _label.Text = value;
        }

        /// <summary>The label itself, for writing numbers without allocating.</summary>
        public Words TextLabel => _label;

        public UIColor Tone
        {
            set => _fill.Sprite = Piece("fill", value);
        }

        /// <summary>From 0 to 1.</summary>
        public float Share
        {
            get;
            set
            {
                field = Math.Clamp(value, 0, 1);
                _fill.Visible = field > 0;
                float minProgress = ActualSize is { X: > 0 } size ? MathF.Min(1, MinFillAspect * size.Y / size.X) : 0;
                _fill.Pin = Pin.FillLeft with { AnchorMax = new(MathF.Max(field, minProgress), 1) };
                _fill.Size = Vector2.Zero;
            }
        }
    }
}
