using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>The standard window of dialogs and popups, over a dimmed screen. Content goes into <see cref="Body"/>.</summary>
    public class Window : Element
    {
        private readonly float _headerHeight;
        private readonly Panel _header;

        /// <param name="title">Null for a window without a header.</param>
        public Window(string? title, UIColor color, float width, float height)
        {
            _headerHeight = title == null ? 76 : 124;
            Anchor = Anchor.Fill;
            Children =
            [
                Dimmer = new Engine.Button { Anchor = Anchor.Fill, Size = new(Overhang), Color = DimColor },
                Frame = new Element
                {
                    Size = new(width, height),
                    MovesAsAWhole = true,
                    Children =
                    [
                        new Panel("shadow") { Alpha = 0.8f }.Inset(-34, -16, -34, -54),
                        new Panel("panel") { Anchor = Anchor.Fill, HitTest = HitTestMode.Block },
                        _header = new Panel(ColoredSprite("header", color)) { Active = title != null }.At(0, 0, width, _headerHeight),
                        Title = new Title(title ?? "", 60).CenterAt(width / 2, 60, width - 230, 90),
                        Body = new Element().Inset(40, _headerHeight, 40, 40),
                        CloseButton = new IconButton("close").CenterAt(width - 42, 40, 108, 108),
                    ],
                },
            ];
        }

        /// <summary>The window without the dimmer; this is the part that scales in.</summary>
        public Element Frame { get; }

        /// <summary>The clickable dimmed background around the window.</summary>
        public Engine.Button Dimmer { get; }

        public Title Title { get; }

        public UIColor ColorVariant
        {
            set => _header.Sprite = ColoredSprite("header", value);
        }

        /// <summary>Resizes the window around a content area of this height.</summary>
        public float BodyHeight
        {
            set => Frame.Size = Frame.Size with { Y = value + _headerHeight + 40 };
        }

        /// <summary>The content area below the title, inside the margins.</summary>
        public Element Body { get; }

        public IconButton CloseButton { get; }
    }
}
