using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>Says on the ground before a danger how many warriors it takes. Above it, it would hide the gates.</summary>
public class LossLabel : SceneObject
{
    /// <summary>From where on it is usually shown, in metres to the crowd: about five seconds before they meet.</summary>
    public const float Distance = 40;

    private const float FontSize = 76;
    private const float MinFrontDistance = 10; // nearer, it would lie over the crowd

    private readonly Canvas _canvas;
    private readonly Label _text;
    private int _shownCount;

    public LossLabel()
    {
        LocalScale = Vector3.Zero; // not inactive, so that its mesh is built with the level
        _canvas = WorldLabel.Create(out _text, default, FontSize, tilt: 35, width: 200);
        _canvas.IsProminent = true; // the worth of coins beside it must not cover it
        Children = [_canvas];
        _text.Color = RunFloatingTexts.Loss.Color;
        _text.Write($"-{88}"); // as long as the text gets, so that no change in mid-run allocates
    }

    /// <param name="count">0 hides the label.</param>
    /// <param name="distance">In metres to the crowd.</param>
    public void Show(int count, float distance, float scale = 1)
    {
        _canvas.IsInFront = distance > MinFrontDistance; // of a saw, which would hide it
        LocalScale = new(count > 0 ? scale : 0);
        if (count > 0 && count != _shownCount)
        {
            _shownCount = count;
            _text.Write($"-{count}");
        }
    }
}
