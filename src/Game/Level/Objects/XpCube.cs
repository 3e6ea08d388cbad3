using System.Numerics;
using Engine;

namespace Game;

/// <summary>A cube that was shot off a tower: it tumbles, then flies to the bar of the time machines and pays there.</summary>
public sealed class XpCube : SceneObject, IPoolable
{
    public static readonly Template<XpCube> Template = new(static () => new XpCube());

    /// <summary>From the tower to the bar, in seconds.</summary>
    public const float FlightDuration = AttractDelay + AttractDuration;

    private const float AttractDelay = 0.5f;
    private const float AttractDuration = 0.5f;
    private const float EndScale = 0.2f;
    private const float Depth = 6;

    private readonly ModelView _view = new() { Model = Assets.Get<Model>("xp_cube") };
    private readonly LooseBody _body = new() { Floor = 0.2f };
    private int _value;
    private float _age;
    private float _startScale;
    private Vector3 _start;

    private XpCube() => Components = [_view, _body];

    /// <param name="center">Of the tower: the cube flies away from it.</param>
    public void Init(int value, Color color, float scale, Vector3 center)
    {
        (_value, _view.Tint, _startScale, _age) = (value, color, scale, 0);
        LocalScale = new Vector3(scale);
        var dice = Dice.Shared;
        var away = WorldPosition - center with { Y = WorldPosition.Y };
        away = away.LengthSquared() > 1e-5f ? Vector3.Normalize(away) : -Vector3.UnitZ;
        _body.Kinematic = false;
        _body.Velocity = away * dice.Between(2, 4) + new Vector3(dice.Between(-2, 2), dice.Between(3, 6), dice.Between(4, 8));
        _body.Spin = new Vector3(dice.Between(0, 360), dice.Between(0, 360), dice.Between(0, 360));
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
        float share = MathF.Min(1, (_age - AttractDelay) / AttractDuration);
        WorldPosition = Vector3.Lerp(_start, FindTarget(), share * share);
        LocalScale = new Vector3(float.Lerp(_startScale, EndScale, share));
        if (share >= 1)
        {
            LevelManager.Instance.CurrentLevel?.TimeMachineManager.Hit(_value);
            Return();
        }
    }

    /// <summary>The bar lies on the screen: a point before the camera.</summary>
    private Vector3 FindTarget()
    {
        var handle = UIManager.Instance.TimeMachineSlider.Handle.WorldPosition;
        return Camera.Main?.ToWorld(new Vector2(handle.X, handle.Y), Depth) ?? _start;
    }
}
