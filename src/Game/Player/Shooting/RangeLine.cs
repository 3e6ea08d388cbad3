using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>A quiet mark on the road where the crowd's shots end. When the range changes, it glides there and lights up the way.</summary>
public sealed class RangeLine : SceneObject
{
    private const float Width = 3.6f, Depth = 0.6f, Border = 0.25f, Height = 0.06f;
    private const float SmoothSeconds = 0.25f, LitSeconds = 0.9f, LaneAlpha = 0.55f;

    private static readonly Color _restingColor = Color.White.Fade(0.75f), _borderColor = Color.FromHex("#1B2140").Fade(0.3f); // seen on light and dark roads

    private readonly CrowdController _crowd;
    private readonly Image _line = CreateImage(Anchor.Top, Width, Depth);
    private readonly Image _border = CreateImage(Anchor.Center, Width + Border, Depth + 2 * Border);
    private readonly Image _lane = CreateImage(Anchor.Top, Width, Depth);
    private readonly Canvas _canvas;
    private float _range, _velocity, _light;
    private Color _litColor;
    private Tween _fade;

    public RangeLine(CrowdController crowd)
    {
        _crowd = crowd;
        _lane.Color = Color.Clear;
        _border.Color = _borderColor;
        Children =
        [
            _canvas = new Canvas
            {
                IsWorldSpace = true,
                Size = ToUnits(Width, Depth),
                LocalAngles = new Vector3(90, 0, 0),
                Children = [_lane, _border, _line],
            },
        ];
    }

    private PlayerShooterController Shooter => _crowd.Player.GetPlayerShooterController();

    protected override void OnFirstFrame()
    {
        _range = Shooter.Range;
        LocalPosition = new Vector3(0, Height, GetDistance());
    }

    protected override void Update()
    {
        _canvas.Active = !_crowd.Player.IsKilled;
        float range = Shooter.Range;
        if (range != _range)
        {
            bool isGain = range > _range;
            _range = range;
            LightUp(isGain ? RunFloatingTexts.Gain.Color : RunFloatingTexts.Loss.Color);
        }

        LocalPosition = LocalPosition with { Z = Smoothing.SmoothDamp(LocalPosition.Z, GetDistance(), ref _velocity, SmoothSeconds, Time.Delta) };
    }

    private static Vector2 ToUnits(float x, float y) => new Vector2(x, y) * 100;

    private static Image CreateImage(Anchor anchor, float width, float length) =>
        new() { Anchor = anchor, Size = ToUnits(width, length), Color = _restingColor };

    /// <summary>How far ahead of the running crowd the shots of its first rank end.</summary>
    private float GetDistance()
    {
        float front = 0;
        for (int i = 0; i < _crowd.Warriors.Count; i++) // enumerating the interface would allocate
        {
            front = MathF.Max(front, _crowd.Warriors[i].LocalPosition.Z);
        }

        return front + Shooter.Reach;
    }

    private void LightUp(Color color)
    {
        _litColor = color;
        _lane.Size = ToUnits(Width, GetDistance());
        _fade.Kill();
        _fade = Tween.To(this, static line => line._light, static (line, light) => line.SetLight(light), 0, LitSeconds).From(1).Ease(Ease.InQuad);
    }

    private void SetLight(float light)
    {
        _light = light;
        _line.Color = Color.Lerp(_restingColor, _litColor, light);
        _lane.Color = _litColor.Fade(LaneAlpha * light);
    }
}
