using Engine;

namespace Game.Levels;

/// <summary>An object that reacts when the player's collider enters or leaves it.</summary>
public interface IInteractable : IDestroyable
{
    void Interact(IPlayer player);

    void Exit(IPlayer player) { }
}
