/*
 * Waits as a box across the road until something calls its interaction, then hands the player the
 * section type given at construction.
 */
using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A one-shot trigger that changes the player's section type.</summary>
public sealed class SectionStarter : SceneObject, IInteractable
{
    private readonly SectionType _sectionType;

    public SectionStarter(SectionType sectionType)
    {
        _sectionType = sectionType;
        Layer = Layers.Trigger;
        // The centre is at half the height, so the box spans Y 0 to 4 above the object's origin.
        Components = [new BoxCollider { Size = new Vector3(14, 4, 0.5f), Center = new Vector3(0, 2, 0) }];
    }

    public void Interact(IPlayer player)
    {
        // Goes first, so the trigger is already off while the player changes section.
        Active = false;
        player.ChangeSection(_sectionType);
    }
}
