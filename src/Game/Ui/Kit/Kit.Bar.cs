using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A bar that fills, with words on it.</summary>
    public class Bar : Plate
    {
        private const float Edge = 5;

        /// <summary>Shorter than this the fill would lose its round ends.</summary>
        private const float LeastShare = 0.8f;

        private readonly Plate _fill;
        private readonly Words _words;

        public Bar(UIColor tone, string text = "", float size = 32)
            : base("bar") => Children =
            [
                new Element { Children = [_fill = new Plate(Piece("fill", tone))] }.Inside(Edge, Edge, Edge, Edge),
                _words = new Words(text, size) { Pin = Pin.Fill, Size = new(-20, 0) },
            ];

        public string Text
        {
            get => _words.Text;
            set => _words.Text = value;
        }

        /// <summary>To write numbers without garbage.</summary>
        public Words TextLabel => _words;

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
                float least = ActualSize is { X: > 0 } size ? MathF.Min(1, LeastShare * size.Y / size.X) : 0;
                _fill.Pin = Pin.FillLeft with { AnchorMax = new(MathF.Max(field, least), 1) };
                _fill.Size = Vector2.Zero;
            }
        }
    }
}
