using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>A cube shot off an XP station. Tumbles, then flies to the time machine bar and grants its XP on arrival.</summary>
public sealed class XpCube : SceneObject, IPoolable
{
    public static readonly Template<XpCube> Template = new(static () => new XpCube());

    /// <summary>Seconds from launch to arrival at the bar.</summary>
    public const float FlightDuration = AttractDelay + AttractDuration;

    private const float AttractDelay = 1;
    private const float AttractDuration = 1;
    private const float EndScale = 0.1f;
    private const float FlyingScale = 0.3f; // many fly at once, between the player and the road

    private readonly ModelView _view = new() { Model = Assets.Get<Model>("xp_cube") };
    private readonly DebrisBody _body = new() { FloorHeight = 0.2f };
    private readonly Slerper _slerper = new() { Normal = new(0, 14, 0) };
    private readonly Action _arrive;
    private long _value;
    private float _age;

    private XpCube()
    {
        Components = [_view, _body, _slerper];
        _arrive = Arrive;
    }

    private static TimeMachineManager? Manager => LevelManager.Instance.CurrentLevel?.TimeMachineManager;

    /// <param name="center">The station's center; the cube is launched away from this point.</param>
    public void Init(long value, Color color, float scale, Vector3 center)
    {
        _value = value;
        _view.Tint = color;
        _age = 0;
        LocalScale = new Vector3(scale * FlyingScale);
        var rng = Rng.Shared;
        var away = WorldPosition - center with { Y = WorldPosition.Y };
        away = away.LengthSquared() > 1e-5f ? Vector3.Normalize(away) : -Vector3.UnitZ;
        _body.Kinematic = false;
        _body.Velocity = away * rng.Range(3, 6) + new Vector3(rng.Range(-3, 3), rng.Range(3, 6), rng.Range(-3, 3));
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
        if (_age >= AttractDelay && !_body.Kinematic && Manager is { } manager)
        {
            _body.Kinematic = true;
            _slerper.SlerpPositionLerpRotationScale(manager.Canvas.GetHandle(), Vector3.Zero, new Vector3(EndScale), Vector3.Zero, AttractDuration, _arrive);
        }
    }

    private void Arrive()
    {
        Manager?.Hit(_value);
        Return();
    }
}
