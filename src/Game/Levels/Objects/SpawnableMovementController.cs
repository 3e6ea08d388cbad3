using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>Moves a road object: side to side, away on the first hit, or up out of the ground.</summary>
public sealed class SpawnableMovementController(SceneObject target, SpawnableMovementData data)
{
    private const float EmergeSpeed = 10;
    private const float HiddenBelowGround = 0.5f;

    private bool _hasMovedOnHit;

    public void Init()
    {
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
        if (!data.MoveOnHit || _hasMovedOnHit)
        {
            return;
        }

        _hasMovedOnHit = true;
        var (x, z) = (data.MoveOnHitPosition.X, data.MoveOnHitPosition.Y);
        var move = x != 0
            ? target.MoveTo(target.WorldPosition + new Vector3(x, 0, z), 1)
            : Tween.To(
                target,
                static obj => obj.WorldPosition.Z,
                static (obj, z) => obj.WorldPosition = obj.WorldPosition with { Z = z }, // Z only: the object may also move from side to side
                target.WorldPosition.Z + z,
                1).Ease(Ease.Linear);
        move.AtSpeed(data.VerticalMovementSpeed);
    }

    private void StartHorizontalMovement()
    {
        var (start, end) = GetHorizontalBounds();
        target.LocalPosition = target.LocalPosition with { X = start };
        Tween.To(
            target,
            static obj => obj.LocalPosition.X,
            static (obj, x) => obj.LocalPosition = obj.LocalPosition with { X = x },
            end,
            Rng.Shared.Range(data.HorizontalMinDuration, data.HorizontalMaxDuration)).Ease(Ease.Linear).Loop(-1, LoopMode.Yoyo);
    }

    private (float Start, float End) GetHorizontalBounds()
    {
        float left, right;
        if (data.IsLocalBounds)
        {
            left = target.LocalPosition.X + data.HorizontalBounds.X;
            right = target.LocalPosition.X + data.HorizontalBounds.Y;
        }
        else
        {
            var bounds = PlayerMovementSettings.Current.data.bounds;
            float halfWidth = target.GetLocalBoundsForObject(includeInactive: true).Size.X / 2;
            left = bounds.X + halfWidth;
            right = bounds.Y - halfWidth;
        }

        return data.StartFromLeft ? (left, right) : (right, left);
    }

    private void Hide()
    {
        float y = target.WorldPosition.Y;
        target.Parent!.Add(new EmergeTrigger(data.DistanceToEmerge, () => Emerge(y)) { LocalPosition = target.LocalPosition });
        float height = target.GetLocalBoundsForObject(includeInactive: true).Size.Y;
        target.WorldPosition -= new Vector3(0, HiddenBelowGround + height, 0);
        target.Active = false;
    }

    private void Emerge(float y)
    {
        target.Active = true;
        Tween.To(
            target,
            static obj => obj.WorldPosition.Y,
            static (obj, y) => obj.WorldPosition = obj.WorldPosition with { Y = y },
            y,
            1).AtSpeed(EmergeSpeed).Ease(Ease.OutBack);
    }
}

/// <summary>Raises a hidden road object from the ground when the player comes near.</summary>
public sealed class EmergeTrigger : SceneObject, IInteractable
{
    private readonly Action _emerge;

    public EmergeTrigger(float distance, Action emerge)
    {
        _emerge = emerge;
        Layer = Layers.Trigger;
        Components = [new SphereCollider { Radius = distance }];
    }

    public void Interact(IPlayer player)
    {
        Active = false;
        _emerge();
    }
}
