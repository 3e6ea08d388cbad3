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

    private SpawnableMovementData _data = new();

    public void Init(SpawnableMovementData data)
    {
        _data = data;
        if (data.IsHorizontalMoving)
        {
            StartHorizontalMovement();
        }

        if (data.IsEmergeFromGround)
        {
            Hide();
        }
    }

    /// <summary>Starts the configured move; only the first call has an effect.</summary>
    public void MoveOnHit()
    {
        if (!_data.MoveOnHit)
        {
            return;
        }

        _data.MoveOnHit = false;
        var (x, z) = (_data.MoveOnHitPosition.X, _data.MoveOnHitPosition.Y);
        var move = x != 0
            ? Object.MoveTo(Object.WorldPosition + new Vector3(x, 0, z), 1)
            : Tween.To(
                Object,
                static target => target.WorldPosition.Z,
                static (target, z) => target.WorldPosition = target.WorldPosition with { Z = z }, // Z only: the object may also move from side to side
                Object.WorldPosition.Z + z,
                1).Ease(Ease.Linear);
        move.AtSpeed(_data.VerticalMovementSpeed);
    }

    private void StartHorizontalMovement()
    {
        var (start, end) = GetHorizontalBounds();
        Object.LocalPosition = Object.LocalPosition with { X = start };
        Tween.To(
            Object,
            static target => target.LocalPosition.X,
            static (target, x) => target.LocalPosition = target.LocalPosition with { X = x },
            end,
            Rng.Shared.Range(_data.HorizontalMinDuration, _data.HorizontalMaxDuration)).Ease(Ease.Linear).Loop(-1, LoopMode.Yoyo);
    }

    private (float Start, float End) GetHorizontalBounds()
    {
        float left, right;
        if (_data.IsLocalBounds)
        {
            left = Object.LocalPosition.X + _data.HorizontalBounds.X;
            right = Object.LocalPosition.X + _data.HorizontalBounds.Y;
        }
        else
        {
            var bounds = PlayerMovementSettings.Current.data.bounds;
            float halfWidth = Object.GetLocalBoundsForObject(includeInactive: true).Size.X / 2;
            left = bounds.X + halfWidth;
            right = bounds.Y - halfWidth;
        }

        return _data.StartFromLeft ? (left, right) : (right, left);
    }

    /// <summary>Puts the object below the ground until the player comes near.</summary>
    private void Hide()
    {
        float y = Object.WorldPosition.Y;
        Object.Parent!.Add(new EmergeTrigger(_data.DistanceToEmerge, () => Emerge(y)) { LocalPosition = Object.LocalPosition });
        float height = Object.GetLocalBoundsForObject(includeInactive: true).Size.Y;
        Object.WorldPosition -= new Vector3(0, HiddenBelowGround + height, 0);
        Object.Active = false;
    }

    private void Emerge(float y)
    {
        Object.Active = true;
        Tween.To(
            Object,
            static target => target.WorldPosition.Y,
            static (target, y) => target.WorldPosition = target.WorldPosition with { Y = y },
            y,
            1).AtSpeed(EmergeSpeed).Ease(Ease.OutBack);
    }
}
