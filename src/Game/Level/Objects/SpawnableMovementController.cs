using System.Numerics;
using Engine;

namespace Game;

/// <summary>Lets a road object sweep from side to side, jump aside when first hit, or rise from the ground.</summary>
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

    /// <summary>The move that the first hit causes.</summary>
    public void MoveOnHit(Action? onComplete = null)
    {
        var data = _spawnableMovementData;
        if (!data.MoveOnHit)
        {
            return;
        }

        data.MoveOnHit = false;
        var (x, z) = (data.MoveOnHitPosition.X, data.MoveOnHitPosition.Y);
        _verticalMovementTween = x != 0
            ? Object.MoveTo(Object.WorldPosition + new Vector3(x, 0, z), 1)
            : Tween.To(
                Object,
                static thing => thing.WorldPosition.Z,
                static (thing, z) => thing.WorldPosition = thing.WorldPosition with { Z = z }, // it may sweep meanwhile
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

    /// <summary>Tune the sweep; it starts again.</summary>
    public void AdjustHorizontalMovementData(
        bool isHorizontalMoving, bool startFromLeft, float horizontalMinDuration, float horizontalMaxDuration, bool isLocalBounds, Vector2 horizontalBounds)
    {
        var data = _spawnableMovementData;
        (data.IsHorizontalMoving, data.StartFromLeft) = (isHorizontalMoving, startFromLeft);
        (data.HorizontalMinDuration, data.HorizontalMaxDuration) = (horizontalMinDuration, horizontalMaxDuration);
        (data.IsLocalBounds, data.HorizontalBounds) = (isLocalBounds, horizontalBounds);
        if (isHorizontalMoving)
        {
            StartHorizontalMovement();
        }
    }

    /// <summary>Tune the move that the first hit causes.</summary>
    public void AdjustVerticalMovementData(bool moveOnHit, Vector2 moveOnHitPosition, float verticalMovementSpeed)
    {
        (_spawnableMovementData.MoveOnHit, _spawnableMovementData.MoveOnHitPosition) = (moveOnHit, moveOnHitPosition);
        AdjustVerticalMovementSpeed(verticalMovementSpeed);
    }

    public void AdjustVerticalMovementSpeed(float speed) => _spawnableMovementData.VerticalMovementSpeed = speed;

    internal void Emerge()
    {
        Object.Active = true;
        _emergeTween = Tween.To(
            Object,
            static thing => thing.WorldPosition.Y,
            static (thing, y) => thing.WorldPosition = thing.WorldPosition with { Y = y },
            _initialPositionY,
            1).AtSpeed(EmergeSpeed).Ease(Ease.OutBack);
    }

    protected override void OnDestroyed() => StopMovement();

    private void StartHorizontalMovement()
    {
        _horizontalMovementTween.Kill();
        var (start, end) = GetHorizontalBounds();
        var place = Object.LocalPosition;
        float duration = Dice.Shared.Between(_spawnableMovementData.HorizontalMinDuration, _spawnableMovementData.HorizontalMaxDuration);
        Object.LocalPosition = place with { X = start };
        _horizontalMovementTween = Tween.To(
            Object,
            static thing => thing.LocalPosition.X,
            static (thing, x) => thing.LocalPosition = thing.LocalPosition with { X = x },
            end,
            duration).Ease(Ease.Linear).Loop(-1, Repeat.Yoyo);
    }

    private (float Start, float End) GetHorizontalBounds()
    {
        var data = _spawnableMovementData;
        float left, right;
        if (data.IsLocalBounds)
        {
            (left, right) = (Object.LocalPosition.X + data.HorizontalBounds.X, Object.LocalPosition.X + data.HorizontalBounds.Y);
        }
        else
        {
            var bounds = PlayerMovementSettings.Instance.data.bounds;
            float halfWidth = Object.GetLocalBoundsForObject(includeInactive: true).Size.X / 2;
            (left, right) = (bounds.X + halfWidth, bounds.Y - halfWidth);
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
