using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Player;

/// <summary>Moves the player forward automatically and steers by pointer drag, within the movement bounds.</summary>
public sealed class PlayerRunnerController : Component
{
    private const float BumpDuration = 0.3f;
    private const float BoundsTweenDuration = 0.2f;
    private const float InputDivisor = 10;

    private IPlayer _player = null!;
    private bool _isTouching;
    private float _pointerX;
    private float _inputValue;
    private float _currentVelocity;
    private Vector2 _movementBounds;
    private Vector2? _wallBounds;
    private Tween _boundsTween;
    private Tween _bumpTween;

    public float DefaultVerticalMovementSpeed { get; set; }

    public float PlayerVerticalSpeed { get; set; }

    public float PlayerHorizontalSpeed { get; set; }

    /// <summary>Movement and input are processed only while true.</summary>
    public bool IsEnable { get; set; }

    /// <summary>False to ignore steering input.</summary>
    public bool IsSideMovementEnabled { get; init; } = true;

    public PlayerMovementSettings PlayerMovementSettings { get; init; } = PlayerMovementSettings.Instance;

    /// <summary>The current minimum (X) and maximum (Y) horizontal position.</summary>
    public Vector2 MovementBounds => _movementBounds;

    private PlayerMovementData Settings => PlayerMovementSettings.data;

    public void Setup(IPlayer player)
    {
        _player = player;
        DefaultVerticalMovementSpeed = Settings.playerSpeed;
        SetToConfig();
    }

    public void SetToConfig()
    {
        if (!_player.IsKilled)
        {
            PlayerVerticalSpeed = Settings.playerSpeed;
            PlayerHorizontalSpeed = Settings.SidewaysSpeed;
            _movementBounds = Settings.bounds;
        }
    }

    /// <summary>Restores the default speeds, e.g. after a conveyor. Does nothing while the runner is stopped.</summary>
    public void SetToDefault()
    {
        if (!IsEnable)
        {
            return;
        }

        PlayerVerticalSpeed = DefaultVerticalMovementSpeed;
        PlayerHorizontalSpeed = Settings.SidewaysSpeed;
        _movementBounds = Settings.bounds;
        _player.GetCrowdController().AdjustPlayerColliderRadius(isCrowdOnly: false);
    }

    public void Init()
    {
        IsEnable = true;
        _pointerX = Input.Pointer.Position.X;
        _isTouching = Input.IsDown;
        _player.GetCrowdController().CrowdAnimationController.StartRunningAnimation();
    }

    /// <summary>Stops all movement and plays the idle animation.</summary>
    public void ResetMovement()
    {
        IsEnable = false;
        PlayerVerticalSpeed = 0;
        PlayerHorizontalSpeed = 0;
        _inputValue = 0;
        _player.GetCrowdController().CrowdAnimationController.StartIdleAnimation();
    }

    /// <summary>Knocks the player back.</summary>
    /// <returns>The knockback's duration in seconds.</returns>
    public float Bump(float distance)
    {
        _bumpTween.Kill();
        _bumpTween = Tween.To(
            Object,
            static player => player.WorldPosition.Z,
            static (player, z) => player.WorldPosition = player.WorldPosition with { Z = z },
            Object.WorldPosition.Z - distance,
            BumpDuration);
        return BumpDuration;
    }

    public float Bump() => Bump(Settings.bumpDistance);

    /// <summary>Applies a wall's limits until <see cref="ResetMovementBounds"/> is called.</summary>
    public void LimitMovementBounds(float minX, float maxX)
    {
        _wallBounds = new Vector2(minX, maxX);
        TweenBoundsTo(minX, maxX);
    }

    /// <summary>Insets the bounds from the road's edges. Wall limits still apply, because the crowd can grow beside a wall.</summary>
    public void LimitMovementBoundsFromRoad(float minOffset, float maxOffset)
    {
        float min = Settings.bounds.X + minOffset;
        float max = Settings.bounds.Y + maxOffset;
        if (_wallBounds is { } walls)
        {
            min = Math.Clamp(min, walls.X, walls.Y);
            max = Math.Clamp(max, walls.X, walls.Y);
        }

        TweenBoundsTo(min, max);
    }

    public void ResetMovementBounds()
    {
        _boundsTween.Complete();
        _movementBounds = Settings.bounds;
        _wallBounds = null;
    }

    public void StayInBounds()
    {
        var position = Object.WorldPosition;
        Object.WorldPosition = position with { X = Math.Clamp(position.X, _movementBounds.X, MathF.Max(_movementBounds.X, _movementBounds.Y)) };
    }

    protected override void FixedUpdate()
    {
        if (!IsEnable)
        {
            return;
        }

        ReadInput();
        if (_isTouching && IsSideMovementEnabled)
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

    private void TweenBoundsTo(float minX, float maxX)
    {
        _boundsTween.Kill();
        _boundsTween = Tween.To(
            this,
            static runner => runner._movementBounds,
            static (runner, bounds) =>
            {
                runner._movementBounds = bounds;
                runner.StayInBounds();
            },
            new Vector2(minX, maxX),
            BoundsTweenDuration).Ease(Ease.OutCirc);
    }

    /// <summary>
    /// Input is read in the fixed step, so the crowd responds in the same frame and a swipe covers
    /// the same distance at any frame rate.
    /// </summary>
    private void ReadInput()
    {
        float x = Input.Pointer.Position.X;
        if (!Input.IsDown)
        {
            _isTouching = false;
        }
        else if (!_isTouching)
        {
            _isTouching = true;
            _inputValue = 0;
        }
        else
        {
            float delta = x - _pointerX;
            _inputValue = MathF.Abs(delta) > Settings.HorizontalInputSpeed
                ? delta * Settings.HorizontalInputSpeed / InputDivisor
                : Smoothing.SmoothDamp(_inputValue, 0, ref _currentVelocity, Settings.ClampSpeed, Host.FixedSeconds);
        }

        _pointerX = x;
    }
}
