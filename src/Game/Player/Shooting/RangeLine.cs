using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Player;

/// <summary>
/// Shows on the road where the crowd's shots fly, with a mark where they end. When the range changes, the mark leaps to its new place and
/// the way there lights up.
/// </summary>
public sealed class RangeLine : SceneObject
{
    private const float Width = 4.6f, Height = 0.06f;

    /// <summary>Stretched along the road, because the player sees it from a low angle.</summary>
    private const float IconWidth = 1.6f, IconDepth = 3.8f, DashDepth = 0.65f, OutlineWidth = 0.08f, OutlineDepth = 0.22f;

    private const float SmoothSeconds = 0.25f, LitSeconds = 2, LaneAlpha = 0.55f, SoftLaneAlpha = 0.3f, MarkAlpha = 0.85f, FadeSeconds = 0.4f, LitIconScale = 0.6f;

    private static readonly Color _outlineColor = Color.FromHex("#1B2140");

    private readonly CrowdController _crowd;
    private readonly Image _left = CreateDash(), _right = CreateDash();
    private readonly Image _icon = new() { Size = ToUnits(IconWidth, IconDepth), Sprite = Assets.Get<Sprite>("upgrade_range") };
    private readonly Image _lane = new() { Anchor = Anchor.Top, Size = ToUnits(Width, 1), Color = Color.Clear };
    private readonly Element _mark;
    private float _range, _velocity, _light, _presence;
    private Color _color;
    private Tween _fade;

    public RangeLine(CrowdController crowd)
    {
        _crowd = crowd;
        float dashX = (Width + IconWidth) / 4;
        _mark = new Element { Alpha = 0, Children = [CreateOutline(_left, -dashX), CreateOutline(_right, dashX), _icon] };
        Children =
        [
            new Canvas
            {
                IsWorldSpace = true,
                Size = ToUnits(Width, DashDepth),
                LocalAngles = new Vector3(90, 0, 0),
                Children = [_lane, _mark],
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

        bool isRunning = GameManager.Instance.IsRunning;
        if (isRunning && _presence == 0 && _light == 0)
        {
            LocalPosition = new(0, Height, _crowd.GetFront()); // it runs ahead with the first shots
        }

        _presence = Math.Clamp(_presence + (isRunning ? Time.Delta : -Time.Delta) / FadeSeconds, 0, 1);
        LocalPosition = new(0, Height, Smoothing.SmoothDamp(LocalPosition.Z, _crowd.GetFront() + Shooter.Reach, ref _velocity, SmoothSeconds, Time.Delta));
        Paint();
    }

    private static Vector2 ToUnits(float x, float y) => new Vector2(x, y) * 100;

    private static Image CreateDash() => new() { Size = ToUnits((Width - IconWidth) / 2 - 2 * OutlineWidth, DashDepth - OutlineDepth) };

    /// <summary>Lets a dash stand out from bright roads.</summary>
    private static Image CreateOutline(Image dash, float x) => new()
    {
        Size = ToUnits((Width - IconWidth) / 2, DashDepth),
        Position = ToUnits(x, 0),
        Color = _outlineColor,
        Children = [dash],
    };

    private void LightUp(Color color)
    {
        _color = color;
        _fade.Kill();
        _fade = Tween.To(this, static line => line._light, static (line, light) => line._light = light, 0, LitSeconds).From(1).Ease(Ease.InQuad);
    }

    private void Paint()
    {
        var color = Color.Lerp(Color.White, _color, _light);
        _mark.Alpha = MathF.Max(MarkAlpha * _presence, _light);
        _left.Color = _right.Color = color;
        _icon.LocalScale = new(1 + LitIconScale * _light);
        _lane.Color = color.Fade(MathF.Max(SoftLaneAlpha * _presence, LaneAlpha * _light));
        _lane.LocalScale = new(1, LocalPosition.Z, 1);
    }
}
