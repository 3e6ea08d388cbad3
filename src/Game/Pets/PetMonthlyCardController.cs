using Game.Core;

namespace Game.Pets;

/// <summary>The monthly card keeps the premium slot open for 30 days.</summary>
public sealed class PetMonthlyCardController
{
    public const string ProductId = "pet_monthly_card";

    private readonly PetsSaveController _petsSaveController;

    public PetMonthlyCardController(PetsConfig config, PetsSaveController saveController, PetsSlotController slotController)
    {
        _petsSaveController = saveController;
        PetsShopController.OnTimerChanged += RefreshMonthlyCardStatus;
        RefreshMonthlyCardStatus();
        slotController.OverrideSlotStatusDelegate(config.PremiumSlotIndex, GetSlotStatusDelegate);
        slotController.RefreshPetSlotStatus(config.PremiumSlotIndex);
    }

    public bool IsPetMonthlyCardActive => _petsSaveController.IsPetMonthlyCardActive;

    public void ActivatePetMonthlyCard() => _petsSaveController.SetPetMonthlyCardStatus(true);

    public void DeactivatePetMonthlyCard() => _petsSaveController.SetPetMonthlyCardStatus(false);

    public void RefreshMonthlyCardStatus()
    {
        if (IsPetMonthlyCardActive && _petsSaveController.IsMonthlyCardExpireDatePassed)
        {
            DeactivatePetMonthlyCard();
        }
    }

    public TimeSpan GetTimeLeftToExpireMonthlyCard() =>
        IsPetMonthlyCardActive ? _petsSaveController.PetMonthlyCardExpirationDate - GameClock.Now : TimeSpan.Zero;

    private PetSlotStatus GetSlotStatusDelegate(int slotIndex) => !IsPetMonthlyCardActive
        ? PetSlotStatus.Locked
        : _petsSaveController.IsSlotUnlocked(slotIndex) ? _petsSaveController.GetSlotStatus(slotIndex) : PetSlotStatus.Empty;
}
