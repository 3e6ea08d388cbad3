using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>The look of a dialog: a window over the dimmed screen. What it holds stands in <see cref="Body"/>.</summary>
    public class Window : Element
    {
        private const float HeaderHeight = 124;

        private const float Overhang = 2000;

        private readonly Plate _header;

        public Window(string title, UIColor tone, float width, float height)
        {
            Pin = Pin.Fill;
            Children =
            [
                Dimmer = new Engine.Button { Pin = Pin.Fill, Size = new(Overhang), Color = Dim },
                Frame = new Element
                {
                    Size = new(width, height),
                    Children =
                    [
                        new Plate("shadow") { Alpha = 0.8f }.Inside(-34, -16, -34, -54),
                        new Plate("panel") { Pin = Pin.Fill, Touches = Touches.Catch },
                        _header = new Plate(Piece("header", tone)).At(0, 0, width, HeaderHeight),
                        Title = new Title(title, 60).Around(width / 2, 60, width - 230, 90),
                        Body = new Element().Inside(40, HeaderHeight, 40, 40),
                        CloseButton = new IconButton("close").Around(width - 42, 40, 108, 108),
                    ],
                },
            ];
        }

        /// <summary>All but the dimmed ground: what pops in.</summary>
        public Element Frame { get; }

        /// <summary>The ground around the window, which can be touched too.</summary>
        public Engine.Button Dimmer { get; }

        public Title Title { get; }

        public UIColor Tone
        {
            set => _header.Sprite = Piece("header", value);
        }

        /// <summary>The room below the title, inside the edges.</summary>
        public Element Body { get; }

        public IconButton CloseButton { get; }
    }
}
