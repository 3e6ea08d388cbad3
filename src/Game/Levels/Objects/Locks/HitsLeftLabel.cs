using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>How many hits a lock still takes, beside a padlock.</summary>
public sealed class HitsLeftLabel : Canvas
{
    private readonly Label _text;

    public HitsLeftLabel(Vector3 position, float size)
    {
        IsWorldSpace = true;
        YieldsToNearer = true;
        Size = new(size * 3, size * 1.4f);
        LocalPosition = position;
        Children =
        [
            new Image { Anchor = Anchor.Center, Size = new(size), Position = new(-size * 0.7f, 0), Sprite = Assets.Get<Sprite>("lock") },
            _text = new Label { Anchor = Anchor.Center, Size = new(size * 2, size * 1.4f), Position = new(size * 0.5f, 0), FontSize = size },
        ];
    }

    public void Show(int hits) => _text.Write($"{hits}");
}
