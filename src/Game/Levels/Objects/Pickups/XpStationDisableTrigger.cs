using Engine;

namespace Game.Levels;

/// <summary>A trigger across the road behind an XP station, which removes the station once the crowd has passed it.</summary>
public sealed class XpStationDisableTrigger : SceneObject, IInteractable
{
    private readonly XpStation _xpStation;

    public XpStationDisableTrigger(XpStation xpStation)
    {
        _xpStation = xpStation;
        Layer = Layers.Trigger;
        Components = [new BoxCollider { Size = new(60, 6, 1), Center = new(0, 2, 6) }];
    }

    public void Interact(IPlayer player) => _xpStation.OnPassed();
}
