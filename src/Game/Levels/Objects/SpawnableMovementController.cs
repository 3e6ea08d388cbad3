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
    private const float RailHeight = 0.12f, PathHeight = 0.04f, PathDepth = 0.7f, TrackOverhang = 0.5f;

    private static readonly Color _pathTint = Color.FromHex("#C8202E").Fade(0.45f);

    private SpawnableMovementData _spawnableMovementData = new();
    private float _initialPositionY;
    private Tween _horizontalMovementTween;
    private Tween _verticalMovementTween;
    private Tween _emergeTween;
    private EmergeTrigger? _emergeTrigger;
    private MovementTrack _track;
    private (float Start, float End, float Duration, double Since) _slide;

    /// <param name="track">Shows beforehand how far the object moves to the side.</param>
    public void Init(SpawnableMovementData spawnableMovementData, MovementTrack track = MovementTrack.None)
    {
        _track = track;
        _spawnableMovementData = spawnableMovementData;
        if (spawnableMovementData.IsHorizontalMoving)
        {
            StartHorizontalMovement();
        }
        else if (spawnableMovementData is { MoveOnHit: true, MoveOnHitPosition.X: var x and not 0 })
        {
            AddTrack(Object.LocalPosition.X, Object.LocalPosition.X + x);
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

    /// <summary>Where across the road a crowd that runs on will meet the object: where it stands, unless it moves from side to side.</summary>
    /// <param name="way">How far the crowd still has to run, in metres.</param>
    public float ForeseeMeeting(float way)
    {
        if (way <= 0 || _slide.Duration <= 0 || !GameManager.Instance.IsRunning)
        {
            return Object.WorldPosition.X;
        }

        float seconds = way / PlayerMovementSettings.Current.data.playerSpeed;
        float slides = (float)((Time.Game + seconds - _slide.Since) / _slide.Duration % 2);
        return float.Lerp(_slide.Start, _slide.End, MathF.Min(slides, 2 - slides));
    }

    public void StopMovement()
    {
        _slide.Duration = 0;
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
        AddTrack(start, end);
        Object.LocalPosition = position with { X = start };
        _slide = (start, end, duration, Time.Game);
        _horizontalMovementTween = Tween.To(
            Object,
            static target => target.LocalPosition.X,
            static (target, x) => target.LocalPosition = target.LocalPosition with { X = x },
            end,
            duration).Ease(Ease.Linear).Loop(-1, LoopMode.Yoyo);
    }

    private void AddTrack(float start, float end)
    {
        if (_track == MovementTrack.None)
        {
            return;
        }

        var model = Assets.Get<Model>("obstacle_bar");
        float length = MathF.Abs(end - start) + 2 * TrackOverhang;
        Object.Parent?.Add(new SceneObject
        {
            Name = "Track",
            LocalPosition = Object.LocalPosition with { X = (start + end) / 2, Y = 0 },
            Components =
            [
                _track == MovementTrack.Rail
                    ? new ModelView { Model = model, Stretch = model.Bounds.Size with { X = length, Y = RailHeight } }
                    : new ModelView { Model = model, Stretch = new(length, PathHeight, PathDepth), Tint = _pathTint },
            ],
        });
        _track = MovementTrack.None; // one is enough when the movement changes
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
