using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>
/// Paints a lane of the end wall on the road up to its first block, brighter for the lane that the crowd is in. Solid lines divide the lanes where
/// it is too late to change them.
/// </summary>
public sealed class LaneStrip : Canvas
{
    private const float Width = 3.2f, Height = 0.04f, UnitsPerMetre = 100;
    private const float LineLength = 5, LineWidth = 0.16f;
    private const float ChosenAlpha = 0.75f, OtherAlpha = 0.25f, FadeSeconds = 0.12f;

    private readonly Image _paint;
    private Tween _fade;

    /// <param name="length">From the finish line to the block's middle, in metres.</param>
    public LaneStrip(Color color, float length)
    {
        float visible = length - Hexagon.Radius;
        IsWorldSpace = true;
        Size = new Vector2(Width, visible) * UnitsPerMetre;
        LocalPosition = new Vector3(0, Height, -Hexagon.Radius - visible / 2);
        LocalAngles = new Vector3(90, 0, 0);
        Children = [_paint = new Image { Anchor = Anchor.Fill, Color = color, Alpha = OtherAlpha }, CreateLine(Anchor.TopLeft), CreateLine(Anchor.TopRight)];
    }

    private static Image CreateLine(Anchor side) => new() { Anchor = side, Size = new Vector2(LineWidth, LineLength) * UnitsPerMetre };

    public bool IsChosen
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _fade.Kill();
                _fade = _paint.FadeTo(value ? ChosenAlpha : OtherAlpha, FadeSeconds);
            }
        }
    }
}
