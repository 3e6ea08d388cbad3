using Engine;

namespace Game.Levels;

/// <summary>Raises a hidden road object from the ground when the player comes near.</summary>
public sealed class EmergeTrigger : SceneObject, IInteractable
{
    private readonly SpawnableMovementController _movementController;

    public EmergeTrigger(SpawnableMovementController movementController, float distance)
    {
        _movementController = movementController;
        Layer = Layers.Trigger;
        Components = [new SphereCollider { Radius = distance }];
    }

    public void Interact(IPlayer player)
    {
        if (Active)
        {
            Active = false;
            _movementController.Emerge();
        }
    }
}
