using System.Numerics;
using Engine;

namespace Game;

/// <summary>The white window with a coloured head in which dialogs say what they have to say.</summary>
public sealed class Window : Element
{
    private const float HeadHeight = 120;

    private readonly Label _title;

    /// <param name="color">Of its head.</param>
    public Window(string color, Vector2 size)
    {
        Size = size;
        Touches = Touches.Catch;
        Children =
        [
            new Image { Pin = Pin.Fill, Size = new(90, 90), Position = new(0, -14), Sprite = Assets.Get<Sprite>("shadow"), Touches = Touches.Pass },
            new Image { Pin = Pin.Fill, Sprite = Assets.Get<Sprite>("panel") },
            new Image
            {
                Pin = Pin.FillTop,
                Size = new(0, HeadHeight),
                Sprite = Assets.Get<Sprite>("header_" + color),
                Children = [_title = new Label { Pin = Pin.Fill, Size = new(-120, 0), Position = new(0, 6), FontSize = 64, AutoSize = new(36, 64) }],
            },
            Content = new Element { Pin = Pin.Fill, OffsetMin = new(40, 44), OffsetMax = new(-40, -HeadHeight - 30) },
        ];
    }

    public string Title
    {
        get => _title.Text;
        set => _title.Text = value;
    }

    /// <summary>The room below the head.</summary>
    public Element Content { get; }
}
