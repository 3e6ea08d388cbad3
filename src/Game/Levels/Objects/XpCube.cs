using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Levels;

/// <summary>A cube shot off an XP station. Tumbles, then flies to the time machine bar and grants its XP on arrival.</summary>
public sealed class XpCube : SceneObject, IPoolable
{
    public static readonly Template<XpCube> Template = new(static () => new XpCube());

    /// <summary>Seconds from launch to arrival at the bar.</summary>
    public const float FlightDuration = AttractDelay + AttractDuration;

    private const float AttractDelay = 0.5f;
    private const float AttractDuration = 0.5f;
    private const float EndScale = 0.2f;
    private const float Depth = 6;

    private readonly ModelView _view = new() { Model = Assets.Get<Model>("xp_cube") };
    private readonly DebrisBody _body = new() { FloorHeight = 0.2f };
    private int _value;
    private float _age;
    private float _startScale;
    private Vector3 _start;

    private XpCube() => Components = [_view, _body];

    /// <param name="center">The station's center; the cube is launched away from this point.</param>
    public void Init(int value, Color color, float scale, Vector3 center)
    {
        (_value, _view.Tint, _startScale, _age) = (value, color, scale, 0);
        LocalScale = new Vector3(scale);
        var rng = Rng.Shared;
        var away = WorldPosition - center with { Y = WorldPosition.Y };
        away = away.LengthSquared() > 1e-5f ? Vector3.Normalize(away) : -Vector3.UnitZ;
        _body.Kinematic = false;
        _body.Velocity = away * rng.Range(2, 4) + new Vector3(rng.Range(-2, 2), rng.Range(3, 6), rng.Range(4, 8));
        _body.AngularVelocity = new Vector3(rng.Range(0, 360), rng.Range(0, 360), rng.Range(0, 360));
    }

    void IPoolable.OnReturnedToPool()
    {
        _body.Sleep();
        _body.Kinematic = true;
    }

    protected override void Update()
    {
        _age += Time.Delta;
        if (_age < AttractDelay)
        {
            _start = WorldPosition;
            return;
        }

        _body.Kinematic = true;
        float progress = MathF.Min(1, (_age - AttractDelay) / AttractDuration);
        WorldPosition = Vector3.Lerp(_start, FindTarget(), progress * progress);
        LocalScale = new Vector3(float.Lerp(_startScale, EndScale, progress));
        if (progress >= 1)
        {
            LevelManager.Instance.CurrentLevel?.TimeMachineManager.Hit(_value);
            Return();
        }
    }

    /// <summary>Converts the bar's screen position to a world point in front of the camera.</summary>
    private Vector3 FindTarget()
    {
        var handle = UIManager.Instance.TimeMachineSlider.Handle.WorldPosition;
        return Camera.Main?.ToWorld(new Vector2(handle.X, handle.Y), Depth) ?? _start;
    }
}
