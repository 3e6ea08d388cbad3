using Engine;

namespace Game.Levels;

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
