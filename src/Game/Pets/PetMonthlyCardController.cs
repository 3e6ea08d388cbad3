/*
 * Ties the premium pet slot to a saved flag and expiry date. The constructor takes over the slot's
 * status through a delegate, and each shop timer change checks the date again. Activation and
 * expiry both pass through SetStatus, which updates the flag, the slot and the listeners.
 */
using Game.Core;
using Game.Integration;

namespace Game.Pets;

/// <summary>The monthly card keeps the premium slot open for 30 days.</summary>
public sealed class PetMonthlyCardController
{
    public const string ProductId = "pet_monthly_card";

    private readonly PetsPersistentData _data;
    private readonly PetsSlotController _slots;
    private readonly int _slotIndex;

    public PetMonthlyCardController(PetsPersistentData data, PetsConfig config, PetsSlotController slotController)
    {
        _data = data;
        _slots = slotController;
        _slotIndex = config.PremiumSlotIndex;
        _slots.OverrideSlotStatusDelegate(_slotIndex, GetSlotStatus);
        PetsShopController.OnTimerChanged += RefreshMonthlyCardStatus;
        // Ends a card that ran out while the game was closed.
        RefreshMonthlyCardStatus();
        // Needed as well, because the check above leaves the slot alone when the card's status
        // does not change.
        _slots.RefreshPetSlotStatus(_slotIndex);
    }

    public event Action<bool>? OnPetMonthlyCardStatusChanged;

    public bool IsPetMonthlyCardActive => _data.IsPetMonthlyCardActive;

    private Countdown Period => Countdown.Until(_data.PetMonthlyCardExpirationDate);

    /// <summary>Neither extends nor restarts an active card.</summary>
    public void ActivatePetMonthlyCard()
    {
        if (!IsPetMonthlyCardActive)
        {
            // Set before the status, so listeners that ask for the time left get the new period.
            _data.PetMonthlyCardExpirationDate = GameClock.Now.AddDays(PetsConfig.MonthlyCardActiveDurationInDays);
            SetStatus(true);
            OmbreluxLogger.Current.PetMonthlyCardActivated();
        }
    }

    public void DeactivatePetMonthlyCard()
    {
        if (IsPetMonthlyCardActive)
        {
            SetStatus(false);
            OmbreluxLogger.Current.PetMonthlyCardDeactivated();
        }
    }

    public void RefreshMonthlyCardStatus()
    {
        if (Period.IsOver)
        {
            DeactivatePetMonthlyCard();
        }
    }

    public TimeSpan GetTimeLeftToExpireMonthlyCard() => IsPetMonthlyCardActive ? Period.Left : TimeSpan.Zero;

    private void SetStatus(bool isActive)
    {
        // The flag comes first because GetSlotStatus reads it during the refresh below. A pet in
        // the slot is taken out before the slot locks.
        _data.IsPetMonthlyCardActive = isActive;
        if (!isActive && _slots.TryGetPetTypeFromSlot(_slotIndex, out var petType))
        {
            _slots.UnequipPet(petType);
        }

        _slots.RefreshPetSlotStatus(_slotIndex);
        OnPetMonthlyCardStatusChanged?.Invoke(isActive);
    }

    /// <summary>
    /// The card outranks the slot's own state: without it the slot is Locked, and with it a slot
    /// not yet unlocked counts as Empty.
    /// </summary>
    private PetSlotStatus GetSlotStatus(int slotIndex) => !IsPetMonthlyCardActive
        ? PetSlotStatus.Locked
        : _slots.IsSlotUnlocked(slotIndex) ? _slots.GetSlotStatus(slotIndex) : PetSlotStatus.Empty;
}
