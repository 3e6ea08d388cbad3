using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>Moves the player forward automatically and steers by pointer drag, within the movement bounds.</summary>
public sealed class PlayerRunnerController : Component
{
    /// <summary>How long it takes to throw the crowd back, in seconds.</summary>
    public const float BumpDuration = 0.3f;

    private const float BoundsTweenDuration = 0.2f;
    private const float InputDivisor = 10;

    private readonly List<Vector2> _lanes = new(capacity: 4);
    private int _touchId;
    private float _pointerX;
    private float _inputValue;
    private float _inputVelocity;
    private Vector2 _roadBounds;
    private Tween _boundsTween;
    private Tween _bumpTween;

    /// <summary>The forward speed of the running crowd, in metres per second.</summary>
    public float PlayerVerticalSpeed { get; set; }

    /// <summary>The forward speed off the conveyors. It is lower while the crowd fights a wave.</summary>
    public float DefaultVerticalMovementSpeed { get; set; }

    /// <summary>The sideways speed per unit of steering input.</summary>
    public float PlayerHorizontalSpeed { get; set; }

    /// <summary>Movement and input are processed only while true.</summary>
    public bool IsEnable { get; private set; }

    public PlayerMovementSettings PlayerMovementSettings { get; init; } = PlayerMovementSettings.Current;

    /// <summary>The current minimum (X) and maximum (Y) horizontal position.</summary>
    public Vector2 MovementBounds { get; private set; }

    public bool IsThrownBack => !_bumpTween.IsDone;

    private PlayerMovementData Settings => PlayerMovementSettings.data;

    public void Setup()
    {
        MovementBounds = _roadBounds = Settings.bounds;
        SetToConfig();
    }

    /// <summary>Ends what conveyors did to the speeds, and gives a crowd that has shrunk more room to steer.</summary>
    public void SetToDefault()
    {
        ResetSpeeds();
        ((PlayerBase)Object).GetCrowdController().UpdateRadius();
    }

    /// <summary>Ends what a wave did, too.</summary>
    public void SetToConfig()
    {
        DefaultVerticalMovementSpeed = Settings.playerSpeed;
        ResetSpeeds();
    }

    /// <summary>Keeps the crowd between two horizontal positions until <see cref="ResetMovementBounds"/> is called with the same ones.</summary>
    public void LimitMovementBounds(Vector2 lane)
    {
        _lanes.Add(lane);
        UpdateBounds();
    }

    public void ResetMovementBounds(Vector2 lane)
    {
        _lanes.Remove(lane);
        UpdateBounds();
        _boundsTween.Complete(); // the way is free at once
    }

    /// <summary>Starts to move and to follow the finger, also after a revive.</summary>
    public void Init()
    {
        IsEnable = true;
        _pointerX = Input.Pointer.Position.X;
        _touchId = Input.TouchId;
    }

    /// <summary>Stops all movement.</summary>
    public void ResetMovement()
    {
        IsEnable = false;
        _inputValue = 0;
    }

    /// <summary>Knocks the player back.</summary>
    public void Bump(float distance)
    {
        _bumpTween.Kill();
        _bumpTween = Tween.To(
            Object,
            static player => player.WorldPosition.Z,
            static (player, z) => player.WorldPosition = player.WorldPosition with { Z = z },
            Object.WorldPosition.Z - distance,
            BumpDuration);
    }

    public void Bump() => Bump(Settings.bumpDistance);

    /// <summary>Insets the bounds from the road's edges.</summary>
    public void LimitMovementBoundsFromRoad(float minOffset, float maxOffset)
    {
        _roadBounds = Settings.bounds + new Vector2(minOffset, maxOffset);
        UpdateBounds();
    }

    public void StayInBounds() => Object.WorldPosition = Object.WorldPosition with { X = Confine(Object.WorldPosition.X) };

    /// <summary>The nearest horizontal position where the crowd may be.</summary>
    public float Confine(float x) => Math.Clamp(x, MovementBounds.X, MathF.Max(MovementBounds.X, MovementBounds.Y));

    protected override void FixedUpdate()
    {
        if (!IsEnable)
        {
            return;
        }

        ReadInput();
        if (Input.IsDown)
        {
            Object.WorldPosition += new Vector3(_inputValue * PlayerHorizontalSpeed * Host.FixedSeconds, 0, 0);
            StayInBounds();
        }

        Object.WorldPosition += Object.Forward * (PlayerVerticalSpeed * Host.FixedSeconds);
    }

    protected override void OnDestroyed()
    {
        _boundsTween.Kill();
        _bumpTween.Kill();
    }

    private void ResetSpeeds() => (PlayerVerticalSpeed, PlayerHorizontalSpeed) = (DefaultVerticalMovementSpeed, Settings.SidewaysSpeed);

    private void UpdateBounds()
    {
        var bounds = _roadBounds;
        foreach (var lane in _lanes)
        {
            bounds = new Vector2(Math.Clamp(bounds.X, lane.X, lane.Y), Math.Clamp(bounds.Y, lane.X, lane.Y));
        }

        _boundsTween.Kill();
        _boundsTween = Tween.To(
            this,
            static runner => runner.MovementBounds,
            static (runner, value) =>
            {
                runner.MovementBounds = value;
                runner.StayInBounds();
            },
            bounds,
            BoundsTweenDuration).Ease(Ease.OutCirc);
    }

    /// <summary>
    /// Input is read in the fixed step, so the crowd responds in the same frame and a swipe covers
    /// the same distance at any frame rate.
    /// </summary>
    private void ReadInput()
    {
        float x = Input.Pointer.Position.X;
        if (_touchId != Input.TouchId)
        {
            _touchId = Input.TouchId;
            _inputValue = 0;
        }
        else if (Input.IsDown)
        {
            float delta = x - _pointerX;
            if (MathF.Abs(delta) > Settings.HorizontalInputSpeed)
            {
                _inputValue = delta * Settings.HorizontalInputSpeed / InputDivisor;
            }
            else
            {
                DampInput();
            }
        }

        _pointerX = x;
    }

    /// <summary>Brings the steering to rest with a critically damped spring, without overshooting.</summary>
    private void DampInput()
    {
        float omega = 2 / MathF.Max(Settings.ClampSpeed, 0.0001f);
        float x = omega * Host.FixedSeconds;
        float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        float step = (_inputVelocity + omega * _inputValue) * Host.FixedSeconds;
        float next = (_inputValue + step) * decay;
        bool isPastRest = _inputValue < 0 ? next > 0 : next <= 0;
        _inputVelocity = isPastRest ? 0 : (_inputVelocity - omega * step) * decay;
        _inputValue = isPastRest ? 0 : next;
    }
}
