namespace Game.Pets.Screens;

public enum PetsTabState
{
    Default,

    /// <summary>All slots are taken; the next slot tapped receives the waiting pet.</summary>
    ClickSlotToSwapPets,

    /// <summary>An empty slot was chosen; the next card tapped goes into it.</summary>
    ClickPetToAssignToSlot,
}
