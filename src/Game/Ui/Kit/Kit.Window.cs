using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>The standard window of dialogs and popups, over a dimmed screen. Content goes into <see cref="Body"/>.</summary>
    public class Window : Element
    {
        private const float HeaderHeight = 124;

        private const float Overhang = 2000;

        private readonly Plate _header;

        public Window(string title, UIColor color, float width, float height)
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
                        _header = new Plate(Piece("header", color)).At(0, 0, width, HeaderHeight),
                        Title = new Title(title, 60).Around(width / 2, 60, width - 230, 90),
                        Body = new Element().Inside(40, HeaderHeight, 40, 40),
                        CloseButton = new IconButton("close").Around(width - 42, 40, 108, 108),
                    ],
                },
            ];
        }

        /// <summary>The window without the dimmer; this is the part that scales in.</summary>
        public Element Frame { get; }

        /// <summary>The clickable dimmed background around the window.</summary>
        public Engine.Button Dimmer { get; }

        public Title Title { get; }

        public UIColor Tone
        {
            set => _header.Sprite = Piece("header", value);
        }

        /// <summary>The content area below the title, inside the margins.</summary>
        public Element Body { get; }

        public IconButton CloseButton { get; }
    }
}
