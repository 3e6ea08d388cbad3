using Engine;

namespace Game;

/// <summary>Notices when the player's crowd touches it.</summary>
public interface IInteractable : ILiving
{
    void Interact(IPlayer player);

    void Exit(IPlayer player);
}
