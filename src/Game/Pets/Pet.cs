/*
 * Moves a pet in local space, at the crowd's speed when the given one is zero or less.
 */
using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Pets;

/// <summary>A pet that follows the crowd.</summary>
public class Pet : SceneObject
{
    private Tween _movementTween;

    public float Damage { get; protected set; }

    public void MoveToLocalPosition(Vector3 position, Ease ease, float delay, float movementSpeed)
    {
        // Finish the earlier move first, so two tweens never drive the position together.
        _movementTween.Complete();
        _movementTween = MoveLocalTo(position, 1)
            .AtSpeed(movementSpeed > 0 ? movementSpeed : CrowdController.LocalMovementSpeed).Ease(ease).Delay(delay);
    }
}
