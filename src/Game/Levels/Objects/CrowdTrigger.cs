using Engine;

namespace Game.Levels;

/// <summary>A part of a road object that reports when the crowd touches it.</summary>
internal sealed class CrowdTrigger : SceneObject, IInteractable
{
    private readonly Action<IPlayer> _touched;

    public CrowdTrigger(Collider collider, Action<IPlayer> touched)
    {
        _touched = touched;
        Layer = Layers.Trigger;
        Components = [collider];
    }

    public void Interact(IPlayer player) => _touched(player);
}
