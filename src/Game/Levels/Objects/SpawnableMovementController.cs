using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>Moves a road object: side to side, away on the first hit, or up out of the ground.</summary>
public sealed class SpawnableMovementController : Component
{
    private const float EmergeSpeed = 10;
    private const float HiddenBelowGround = 0.5f;

    private SpawnableMovementData _spawnableMovementData = new();
    private float _initialPositionY;
    private Tween _horizontalMovementTween;
    private Tween _verticalMovementTween;
    private Tween _emergeTween;
    private EmergeTrigger? _emergeTrigger;

    public void Init(SpawnableMovementData spawnableMovementData)
    {
        _spawnableMovementData = spawnableMovementData;
        if (spawnableMovementData.IsHorizontalMoving)
        {
            StartHorizontalMovement();
        }

        if (spawnableMovementData.IsEmergeFromGround)
        {
            SetupEmerge();
        }
    }

    /// <summary>Starts the configured move; only the first call has an effect.</summary>
    public void MoveOnHit(Action? onComplete = null)
    {
        var data = _spawnableMovementData;
        if (!data.MoveOnHit)
        {
            return;
        }

        data.MoveOnHit = false;
        float x = data.MoveOnHitPosition.X;
        float z = data.MoveOnHitPosition.Y;
        _verticalMovementTween = x != 0
            ? Object.MoveTo(Object.WorldPosition + new Vector3(x, 0, z), 1)
            : Tween.To(
                Object,
                static target => target.WorldPosition.Z,
                static (target, z) => target.WorldPosition = target.WorldPosition with { Z = z }, // Z only: the horizontal tween may be running
                Object.WorldPosition.Z + z,
                1).Ease(Ease.Linear);
        _verticalMovementTween = _verticalMovementTween.AtSpeed(data.VerticalMovementSpeed);

        if (onComplete != null)
        {
            _verticalMovementTween.OnComplete(onComplete);
        }
    }

    public void StopMovement()
    {
        _horizontalMovementTween.Kill();
        _verticalMovementTween.Kill();
        _emergeTween.Kill();
    }

    public void SetMovementData(SpawnableMovementData data) => _spawnableMovementData = data;

    /// <summary>Changes the side-to-side movement and restarts it.</summary>
    public void AdjustHorizontalMovementData(
        bool isHorizontalMoving, bool startFromLeft, float horizontalMinDuration, float horizontalMaxDuration, bool isLocalBounds, Vector2 horizontalBounds)
    {
        var data = _spawnableMovementData;
        data.IsHorizontalMoving = isHorizontalMoving;
        data.StartFromLeft = startFromLeft;
        data.HorizontalMinDuration = horizontalMinDuration;
        data.HorizontalMaxDuration = horizontalMaxDuration;
        data.IsLocalBounds = isLocalBounds;
        data.HorizontalBounds = horizontalBounds;
        if (isHorizontalMoving)
        {
            StartHorizontalMovement();
        }
    }

    /// <summary>Changes the move triggered by the first hit.</summary>
    public void AdjustVerticalMovementData(bool moveOnHit, Vector2 moveOnHitPosition, float verticalMovementSpeed)
    {
        _spawnableMovementData.MoveOnHit = moveOnHit;
        _spawnableMovementData.MoveOnHitPosition = moveOnHitPosition;
        AdjustVerticalMovementSpeed(verticalMovementSpeed);
    }

    public void AdjustVerticalMovementSpeed(float speed) => _spawnableMovementData.VerticalMovementSpeed = speed;

    internal void Emerge()
    {
        Object.Active = true;
        _emergeTween = Tween.To(
            Object,
            static target => target.WorldPosition.Y,
            static (target, y) => target.WorldPosition = target.WorldPosition with { Y = y },
            _initialPositionY,
            1).AtSpeed(EmergeSpeed).Ease(Ease.OutBack);
    }

    protected override void OnDestroyed() => StopMovement();

    private void StartHorizontalMovement()
    {
        _horizontalMovementTween.Kill();
        var (start, end) = GetHorizontalBounds();
        var position = Object.LocalPosition;
        float duration = Rng.Shared.Range(_spawnableMovementData.HorizontalMinDuration, _spawnableMovementData.HorizontalMaxDuration);
        Object.LocalPosition = position with { X = start };
        _horizontalMovementTween = Tween.To(
            Object,
            static target => target.LocalPosition.X,
            static (target, x) => target.LocalPosition = target.LocalPosition with { X = x },
            end,
            duration).Ease(Ease.Linear).Loop(-1, LoopMode.Yoyo);
    }

    private (float Start, float End) GetHorizontalBounds()
    {
        var data = _spawnableMovementData;
        float left, right;
        if (data.IsLocalBounds)
        {
            left = Object.LocalPosition.X + data.HorizontalBounds.X;
            right = Object.LocalPosition.X + data.HorizontalBounds.Y;
        }
        else
        {
            var bounds = PlayerMovementSettings.Current.data.bounds;
            float halfWidth = Object.GetLocalBoundsForObject(includeInactive: true).Size.X / 2;
            left = bounds.X + halfWidth;
            right = bounds.Y - halfWidth;
        }

        return data.StartFromLeft ? (left, right) : (right, left);
    }

    private void SetupEmerge()
    {
        if (_emergeTrigger.IsAlive())
        {
            return;
        }

        _emergeTrigger = new EmergeTrigger(this, _spawnableMovementData.DistanceToEmerge) { LocalPosition = Object.LocalPosition };
        Object.Parent?.Add(_emergeTrigger);
        _initialPositionY = Object.WorldPosition.Y;
        float height = Object.GetLocalBoundsForObject(includeInactive: true).Size.Y;
        Object.WorldPosition -= new Vector3(0, HiddenBelowGround + height, 0);
        Object.Active = false;
    }
}
