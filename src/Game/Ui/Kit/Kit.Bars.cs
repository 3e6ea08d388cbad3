/*
 * Builds the horizontal and upright progress bars, the currency pill and the tag from plates,
 * words and icons. Both bars clamp their share to 0 to 1 and turn it into anchors of the fill, so
 * the layout works out the fill's real length. UprightBar uses Tag for the labels at its ends. Bar
 * and Pill keep their last tween in a field, because a new animation must first stop or finish the
 * old one.
 */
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

        /// <summary>
        /// Lies in an element inset by Edge, so its anchors are fractions of the room inside the
        /// frame, not of the whole bar.
        /// </summary>
        private readonly Plate _fill;
        private readonly Words _words;
        private Tween _running;

        public Bar(Tone tone, string text = "", float size = 32)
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

        public Tone Tone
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
                // An empty bar hides its fill, because the least length below would otherwise
                // still show a stub.
                _fill.Visible = field > 0;
                // Turns the least length from bar heights into a share of the width: a bar of 200
                // by 40 gives 0.8 * 40 / 200 = 0.16, so a share of 0.05 is drawn as 0.16 while the
                // getter still returns 0.05. Without a width yet, 0 avoids the division. It is
                // worked out only when Share is set, so a later resize doesn't update it.
                float least = ActualSize is { X: > 0 } size ? MathF.Min(1, LeastShare * size.Y / size.X) : 0;
                _fill.Pin = Pin.FillLeft with { AnchorMax = new(MathF.Max(field, least), 1) };
                _fill.Size = Vector2.Zero;
            }
        }

        public Tween ShareTo(float share, float seconds)
        {
            // Two tweens at once would both write Share, so the earlier one is stopped where it is
            // and the new one starts from there.
            _running.Kill();
            // The static lambdas get the bar as an argument and capture nothing. Each step goes
            // through the setter, which clamps it and works out the least length anew.
            return _running = Tween.To(this, static bar => bar.Share, static (bar, value) => bar.Share = value, share, seconds);
        }
    }

    /// <summary>A bar that grows upwards, with an icon on its top and a label at each end.</summary>
    public class UprightBar : Plate
    {
        private const float Edge = 5;

        private readonly Plate _fill;
        private readonly Icon _icon;

        public UprightBar(Tone tone, string icon, string lower, string upper)
            : base("bar")
        {
            Add(new Element { Children = [_fill = new Plate(Piece("fill", tone)) { Pin = Pin.FillBottom }] }.Inside(Edge, Edge, Edge, Edge));
            Add(_icon = new Icon(icon, 74));
            // The centred pivot puts each tag's middle 26 units beyond its end of the bar.
            Add(Upper = new Tag(Tone.Grey, upper, 30) { Pin = Pin.Top with { Pivot = new(0.5f) }, Position = new(0, 26) });
            Add(Lower = new Tag(Tone.Blue, lower, 34) { Pin = Pin.Bottom with { Pivot = new(0.5f) }, Position = new(0, -26) });
        }

        /// <summary>What stands at the fill's end.</summary>
        public Element Handle => _icon;

        public Tag Lower { get; }

        public Tag Upper { get; }

        /// <summary>From 0 to 1.</summary>
        public float Share
        {
            get;
            set
            {
                field = Math.Clamp(value, 0, 1);
                _fill.Visible = field > 0;
                // Only the top anchor moves: 0.25 fills the lowest quarter of the inset element.
                // The icon's anchors below are fractions of the whole bar instead, both at one
                // point so that it keeps its size.
                _fill.Pin = Pin.FillBottom with { AnchorMax = new(1, field) };
                _fill.Size = Vector2.Zero;
                (_icon.AnchorMin, _icon.AnchorMax) = (new(0.5f, field), new(0.5f, field));
            }
        }
    }

    /// <summary>What the player has of a currency.</summary>
    public class Pill : Plate
    {
        private const float Bump = 1.15f;

        private readonly Icon _icon;
        private readonly Words _amount;
        private Tween _bump;

        /// <param name="more">What its plus does; without one it has none.</param>
        public Pill(string icon, Action? more = null)
            : base("pill")
        {
            Children =
            [
                _icon = new Icon(icon, 88) { Pin = Pin.Left with { Pivot = new(0.5f) }, Position = new(28, 0) },
                _amount = new Words(size: 38) { EvenDigits = true }.Inside(70, 0, more == null ? 22 : 60, 0),
            ];
            if (more != null)
            {
                Add(new IconButton("plus", 56) { Pin = Pin.Right with { Pivot = new(0.5f) }, Position = new(-27, 0), Clicked = more });
            }
        }

        public Words Amount => _amount;

        /// <summary>Something flew in.</summary>
        public void Receive()
        {
            // Completing rather than killing brings the icon to its final scale before the next
            // bump starts, so quick calls in a row don't add up.
            _bump.Complete();
            _bump = _icon.ScaleTo(1, 0.2f).From(Bump);
        }
    }

    /// <summary>A small label in a colour, as wide as its words: a level, a rarity.</summary>
    public class Tag : Plate
    {
        private readonly Words _words;

        public Tag(Tone tone, string text, float size = 32)
            : base(Piece("tag", tone))
        {
            // The height follows the text size, 48 for 32; the width of 0 is only a start, as the
            // fit below takes it from the row's content and padding.
            Size = new(0, size * 1.5f);
            Layout = new Row { Padding = new(size * 0.55f, 0, size * 0.55f, 0), Align = Pin.Center };
            Fit = new ContentFit(true, false);
            Add(_words = new Words(text, size));
        }

        public void Show(int number) => _words.Write($"{number}");

        public string Text
        {
            get => _words.Text;
            set => _words.Text = value;
        }
    }
}
