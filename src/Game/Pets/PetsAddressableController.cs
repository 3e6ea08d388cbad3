using Engine;
using Game.Core;

namespace Game.Pets;

/// <summary>Keeps the equipped pets' models loaded; the others stay only while the pet screens are open.</summary>
public sealed class PetsAddressableController(PetsConfig config, PetsSlotController slotController) : AddressableController
{
    public override IEnumerator<Wait> Init() =>
        TryLoadAssets(config.GetConfigs(slotController.GetEquippedPets().Select(static entry => entry.Pet)).Select(static pet => pet.ModelAsset));

    public void ReleaseUnequippedPetAssets()
    {
        foreach (var pet in config.PetConfigs)
        {
            if (!slotController.IsPetEquipped(pet.PetType))
            {
                ReleaseAsset(pet.ModelAsset);
            }
        }
    }
}
