using Game.Player;

namespace Game.Pets;

/// <summary>The equipped pets in a crowd.</summary>
public sealed class PetLineup : CrowdLineup<PetType, Pet>
{
    protected override IEnumerable<PetType> ChosenTypes => PetsManager.Instance.SlotController.GetEquippedPets().Select(static entry => entry.Pet);

    private static PetsSaveController Save => PetsManager.Instance.SaveController;

    protected override Pet? Create(PetType type) =>
        PetsManager.Instance.Config.TryGetPetConfig(type, out var config) ? Crowd.Add(new Pet(config, Save.GetPetLevel(type), Crowd)) : null;

    protected override void Reuse(PetType type, Pet member) => member.SetLevel(Save.GetPetLevel(type));

    protected override void OnCreated()
    {
        PetsSlotController.OnPetEquippedStatusChanged += OnEquippedChanged;
        PetsSaveController.OnPetLevelChange += OnLevelChanged;
    }

    protected override void OnDestroyed()
    {
        PetsSlotController.OnPetEquippedStatusChanged -= OnEquippedChanged;
        PetsSaveController.OnPetLevelChange -= OnLevelChanged;
    }

    private void OnEquippedChanged(PetType type, bool isEquipped) => Refresh();

    private void OnLevelChanged(PetType type, int level, bool isLevelUp) => RefreshMember(type);
}
