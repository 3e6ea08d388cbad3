using Engine;

namespace Game;

/// <summary>Lets an object notice the player from afar.</summary>
public sealed class RangeTrigger : SceneObject, IInteractable
{
    private readonly IDetectable _detectable;

    public RangeTrigger(IDetectable detectable, float detectionRange)
    {
        _detectable = detectable;
        Layer = Layers.Touchable;
        Components = [new SphereCollider { Radius = detectionRange }];
    }

    public void Interact(IPlayer player) => _detectable.Detected(player);

    public void Exit(IPlayer player) { }
}
