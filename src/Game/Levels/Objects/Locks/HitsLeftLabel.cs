using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>How many hits something still takes.</summary>
public sealed class HitsLeftLabel : RoadSign
{
    private static readonly Color _color = Color.FromHex("#FFC2C2"); // tells it from the number of a reward

    private readonly Label _text;

    public HitsLeftLabel(Vector3 position, float size)
    {
        Size = new(size * 3, size * 1.4f);
        LocalPosition = position;
        Children = [_text = new Label { Anchor = Anchor.Fill, FontSize = size, AutoSize = new(size / 2, size), Color = _color }];
    }

    public void Show(int hits) => _text.Write($"{hits} {(hits == 1 ? "hit" : "hits")}");
}
