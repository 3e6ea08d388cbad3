using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A world-space progress bar that fills from the left.</summary>
public class WorldProgressBar : SceneObject
{
    private const float UnitsPerMetre = 100;
    private const float Border = 7;
    private static readonly Color _borderColor = Color.FromHex("#1B2140");

    private readonly Image _fill;
    private Tween _fillTween;

    /// <param name="tilt">Backward tilt in degrees, to face an elevated camera.</param>
    public WorldProgressBar(float length, float width, Color color, float tilt)
    {
        var size = new Vector2(length, width) * UnitsPerMetre;
        Children =
        [
            new Canvas
            {
                IsWorldSpace = true,
                Size = size,
                LocalAngles = new Vector3(tilt, 0, 0),
                Children =
                [
                    new Image { Anchor = Anchor.Center, Color = _borderColor, Size = size + new Vector2(2 * Border) },
                    _fill = new Image { Anchor = Anchor.Center, Color = color, Size = size },
                ],
            },
        ];
    }

    /// <summary>From 0 to 1.</summary>
    public float Fill
    {
        get => _fill.Fill;
        set
        {
            _fillTween.Kill();
            _fill.Fill = value;
        }
    }

    /// <summary>Tweens the fill to a new value.</summary>
    public void FillTo(float fraction)
    {
        _fillTween.Kill();
        _fillTween = Tween.To(_fill, static fill => fill.Fill, static (fill, value) => fill.Fill = value, fraction, 0.2f);
    }
}
