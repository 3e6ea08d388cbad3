using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>How many hits something still takes. Its icon and colour tell it from the number of a reward.</summary>
public sealed class HitsLeftLabel : RoadSign
{
    private static readonly Color _color = Color.FromHex("#FFC2C2");

    private readonly Label _text;

    public HitsLeftLabel(Vector3 position, float size)
    {
        Size = new(size * 3, size * 1.4f);
        LocalPosition = position;
        Children =
        [
            new Image { Anchor = Anchor.Center, Size = new(size), Position = new(-size * 0.7f, 0), Sprite = Assets.Get<Sprite>("heart") },
            _text = new Label
            {
                Anchor = Anchor.Center,
                Size = new(size * 1.5f, size * 1.4f),
                Position = new(size * 0.5f, 0),
                FontSize = size,
                AutoSize = new(size / 2, size),
                Color = _color,
            },
        ];
    }

    public void Show(int hits) => _text.Write($"{hits}");
}
