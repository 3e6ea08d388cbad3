using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Pets;

/// <summary>The slots in which pets follow the crowd.</summary>
public sealed class PetsSlotController(PetsPersistentData data, PetsConfig config, PetsRemoteConfig remoteConfig, PetsStatsController statsController)
    : UnitSaveController<PetType>(LogCategoryType.Pets)
{
    private static readonly HostEvent<Action<PetType, bool>> _petEquippedStatusChanged = new();
    private static readonly HostEvent<Action<int, PetSlotStatus>> _slotStatusChanged = new();

    private readonly Dictionary<int, GetSlotStatusDelegate> _getSlotStatusDelegates = [];

    public delegate PetSlotStatus GetSlotStatusDelegate(int slotIndex);

    public static event Action<PetType, bool> OnPetEquippedStatusChanged { add => _petEquippedStatusChanged.Add(value); remove => _petEquippedStatusChanged.Remove(value); }

    /// <summary>Raised on every write, also if the status stays the same.</summary>
    public static event Action<int, PetSlotStatus> OnSlotStatusChanged { add => _slotStatusChanged.Add(value); remove => _slotStatusChanged.Remove(value); }

    protected override Dictionary<int, PetType> Lineup => data.ActivePets;

    protected override int SlotCount => config.MaximumEquippedPetCount;

    public PetSlotStatus GetSlotStatus(int slotIndex) => data.Slots.GetValueOrDefault(slotIndex);

    public override bool IsSlotUnlocked(int slotIndex) => GetSlotStatus(slotIndex) != PetSlotStatus.Locked;

    public void SetSlotStatus(int slotIndex, PetSlotStatus status)
    {
        bool opens = status != PetSlotStatus.Locked && !IsSlotUnlocked(slotIndex);
        data.Slots[slotIndex] = status;
        if (opens)
        {
            Report($"Slot_{slotIndex} {"unlocked".Green()}.");
            OmbreluxLogger.Current.PetSlotUnlocked(slotIndex);
        }

        _slotStatusChanged.Listeners?.Invoke(slotIndex, status);
    }

    /// <summary>Replaces the rule that summon levels open slots.</summary>
    public void OverrideSlotStatusDelegate(int slotIndex, GetSlotStatusDelegate rule) => _getSlotStatusDelegates[slotIndex] = rule;

    public void RefreshPetSlotStatus(int slotIndex) => SetSlotStatus(slotIndex, _getSlotStatusDelegates.GetValueOrDefault(slotIndex, GetStatusBySummonLevel)(slotIndex));

    public void TryRefreshAllSlotsStatus()
    {
        foreach (int slot in Slots)
        {
            RefreshPetSlotStatus(slot);
        }
    }

    public bool TryGetEmptyPetSlot(out int emptySlotIndex) => FindEmptySlot(out emptySlotIndex);

    public bool TryGetPetTypeFromSlot(int slotIndex, out PetType petType) => FindUnit(slotIndex, out petType);

    public bool TryGetPetSlot(PetType petType, out int slot) => FindSlot(petType, out slot);

    /// <summary>In slot order; empty while the feature is switched off.</summary>
    public List<(int Slot, PetType Pet)> GetEquippedPets() =>
        remoteConfig.data.IsActive ? GetSortedLineup() : [];

    public int CountEquippedPets() => remoteConfig.data.IsActive ? data.ActivePets.Count : 0;

    public bool IsPetEquipped(PetType petType) => remoteConfig.data.IsActive && data.ActivePets.ContainsValue(petType);

    /// <summary>Replaces the slot's pet. Use <see cref="PetsManager.EquipPet"/>, which loads the model first.</summary>
    public void EquipPet(PetType petType, int slotIndex)
    {
        if (!CanEquip(petType, slotIndex) || !PetsUtils.TryGetConfig(config, petType, out var pet))
        {
            return;
        }

        RewardGranter.Grant(() =>
        {
            if (TryGetPetTypeFromSlot(slotIndex, out var previous))
            {
                UnequipPet(previous);
            }

            data.ActivePets[slotIndex] = petType;
            statsController.ApplyEffects(pet, 1, active: true, passive: false);
            SetSlotStatus(slotIndex, PetSlotStatus.Active);
            Report($"{petType} {"equipped!".Green()}");
            OmbreluxLogger.Current.PetEquipped(slotIndex, petType, pet.RarityQuality);
            _petEquippedStatusChanged.Listeners?.Invoke(petType, true);
        });
    }

    public void UnequipPet(PetType petType)
    {
        if (PetsUtils.TryGetConfig(config, petType, out var pet) && TryGetPetSlot(petType, out int slot))
        {
            RewardGranter.Grant(() =>
            {
                data.ActivePets.Remove(slot);
                statsController.ApplyEffects(pet, -1, active: true, passive: false);
                SetSlotStatus(slot, PetSlotStatus.Empty);
                Report($"{petType} {"unequipped!".Red()}");
                _petEquippedStatusChanged.Listeners?.Invoke(petType, false);
            });
        }
    }

    private bool CanEquip(PetType petType, int slotIndex)
    {
        if (petType == PetType.Unset || data.GetPetPersistentData(petType).PetUnlockStatus != PetUnlockStatus.Unlocked)
        {
            return Refuse($"Pet {petType} {"not unlocked yet".Red()}!");
        }

        return IsSlotUnlocked(slotIndex) ? !TryGetPetSlot(petType, out _) : Refuse($"Slot {slotIndex + 1} is locked!");
    }

    private PetSlotStatus GetStatusBySummonLevel(int slotIndex)
    {
        if (IsSlotUnlocked(slotIndex))
        {
            return GetSlotStatus(slotIndex);
        }

        int earned = config.PetSlotUnlockSummonLevels.Count(level => level <= data.PetSummonQualityLevel);
        return slotIndex <= earned ? PetSlotStatus.Empty : PetSlotStatus.Locked;
    }
}
