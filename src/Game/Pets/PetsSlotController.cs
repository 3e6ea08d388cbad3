namespace Game.Pets;

/// <summary>Decides each slot's status, by its own rule if it has one.</summary>
public sealed class PetsSlotController(PetsManager petsManager, PetsSlotController.GetSlotStatusDelegate defaultRule)
{
    private readonly Dictionary<int, GetSlotStatusDelegate> _getSlotStatusDelegates = [];

    public delegate PetSlotStatus GetSlotStatusDelegate(int slotIndex);

    public void OverrideSlotStatusDelegate(int slotIndex, GetSlotStatusDelegate rule) => _getSlotStatusDelegates[slotIndex] = rule;

    public void RefreshPetSlotStatus(int slotIndex) =>
        petsManager.SaveController.SetSlotStatus(slotIndex, _getSlotStatusDelegates.GetValueOrDefault(slotIndex, defaultRule)(slotIndex));
}
