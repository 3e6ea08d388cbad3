using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A window over the dimmed screen. It fills its parent; what it holds stands in <see cref="Body"/>.</summary>
    public class Window : Element
    {
        private const float HeaderHeight = 124;

        private readonly Image _dim;
        private readonly Element _frame;
        private readonly Title _title;
        private Sequence _motion;

        public Window(string title, Tone tone, float width, float height)
        {
            Pin = Pin.Fill;
            Children =
            [
                _dim = new Image { Pin = Pin.Fill, Size = new(2000), Color = Dim },
                _frame = new Element
                {
                    Size = new(width, height),
                    Children =
                    [
                        new Plate("shadow") { Alpha = 0.8f }.At(-34, -16, width + 68, height + 70),
                        new Plate("panel") { Pin = Pin.Fill, Touches = Touches.Catch },
                        new Plate(Piece("header", tone)).At(0, 0, width, HeaderHeight),
                        _title = new Title(title, 60).Around(width / 2, 60, width - 230, 90),
                        Body = new Element().Inside(40, HeaderHeight, 40, 40),
                        CloseButton = new IconButton("close") { Clicked = Close }.Around(width - 42, 40, 108, 108),
                    ],
                },
            ];
        }

        public Title Title => _title;

        /// <summary>The room below the title, inside the edges.</summary>
        public Element Body { get; }

        public IconButton CloseButton { get; }

        /// <summary>The window is gone.</summary>
        public Action? Closed { get; set; }

        public void Open()
        {
            Active = true;
            _motion.Kill();
            _motion = Sequence.Of(this)
                .Append(_frame.ScaleTo(1, 0.3f).From(0.7f).Ease(Ease.OutBack))
                .Join(_frame.FadeTo(1, 0.12f).From(0))
                .Join(_dim.FadeTo(1, 0.2f).From(0));
        }

        public void Close()
        {
            _motion.Kill();
            _motion = Sequence.Of(this)
                .Append(_frame.ScaleTo(0.7f, 0.15f).Ease(Ease.InBack))
                .Join(_frame.FadeTo(0, 0.15f))
                .Join(_dim.FadeTo(0, 0.15f))
                .OnComplete(Hide);
        }

        private void Hide()
        {
            Active = false;
            Closed?.Invoke();
        }
    }

    /// <summary>A headline on a folded ribbon.</summary>
    public class Ribbon : Plate
    {
        public Ribbon(Tone tone, string text, float size = 72)
            : base(Piece("ribbon", tone))
        {
            Size = new(820, size * 1.8f);
            Add(new Title(text, size) { Pin = Pin.Fill, Size = new(-size * 3.4f, 0), Position = new(0, size * 0.16f) });
        }
    }
}
