/*
 * Carries the game mode, the pet type and the operation done on that pet to event listeners.
 */
using Game.Core;

namespace Game.Pets;

public enum PetOperation
{
    None,
    Collect,
    Unlock,
    Upgrade,
}

public struct PetEventContext(GameMode gameMode, PetType petType, PetOperation petOperation) : IBaseEventContext
{
    public PetType PetType = petType;
    public PetOperation PetOperation = petOperation;

    public GameMode GameMode { get; set; } = gameMode;
}
