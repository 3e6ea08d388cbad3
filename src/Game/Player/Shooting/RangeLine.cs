using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>Lights up the way of the crowd's shots for a moment when their range changes, with a line at its end that glides to the new place.</summary>
public sealed class RangeLine : SceneObject
{
    private const float Width = 3.6f, Depth = 0.6f, Height = 0.06f;
    private const float SmoothSeconds = 0.25f, LitSeconds = 1.2f, LaneAlpha = 0.55f;

    private readonly CrowdController _crowd;
    private readonly Image _line = new() { Anchor = Anchor.Top, Size = ToUnits(Width, Depth), Color = Color.Clear };
    private readonly Image _lane = new() { Anchor = Anchor.Top, Color = Color.Clear };
    private float _range, _velocity, _light;
    private Color _color;
    private Tween _fade;

    public RangeLine(CrowdController crowd)
    {
        _crowd = crowd;
        Children =
        [
            new Canvas
            {
                IsWorldSpace = true,
                Size = ToUnits(Width, Depth),
                LocalAngles = new Vector3(90, 0, 0),
                Children = [_lane, _line],
            },
        ];
    }

    private PlayerShooterController Shooter => _crowd.Player.GetPlayerShooterController();

    protected override void OnFirstFrame() => _range = Shooter.Range;

    protected override void Update()
    {
        float range = Shooter.Range;
        if (range != _range)
        {
            LightUp(range > _range ? RunFloatingTexts.Gain.Color : RunFloatingTexts.Loss.Color);
            _range = range;
        }

        float distance = GetDistance();
        LocalPosition = new(0, Height, _light > 0 ? Smoothing.SmoothDamp(LocalPosition.Z, distance, ref _velocity, SmoothSeconds, Time.Delta) : distance);
    }

    private static Vector2 ToUnits(float x, float y) => new Vector2(x, y) * 100;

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
        _color = color;
        _velocity = 0;
        _lane.Size = ToUnits(Width, GetDistance());
        _fade.Kill();
        _fade = Tween.To(this, static line => line._light, static (line, light) => line.SetLight(light), 0, LitSeconds).From(1).Ease(Ease.InQuad);
    }

    private void SetLight(float light)
    {
        _light = light;
        _line.Color = _color.Fade(light);
        _lane.Color = _color.Fade(LaneAlpha * light);
    }
}
