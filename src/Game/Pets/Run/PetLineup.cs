using Engine;
using Game.Core;
using Game.Player;
using Game.Ui;

namespace Game.Pets;

/// <summary>The equipped pets in a crowd.</summary>
public sealed class PetLineup : CrowdLineup<PetType, Pet>
{
    private const float IntroductionDelay = 1.5f;

    protected override IEnumerable<PetType> ChosenTypes => PetsManager.Instance.SlotController.GetEquippedPets().Select(static entry => entry.Pet);

    private static PetsSaveController Save => PetsManager.Instance.SaveController;

    protected override Pet? Create(PetType type) =>
        PetsManager.Instance.Config.TryGetPetConfig(type, out var config) ? Crowd.Add(new Pet(config, Save.GetPetLevel(type), Crowd)) : null;

    protected override void Reuse(PetType type, Pet member) => member.SetLevel(Save.GetPetLevel(type));

    protected override void OnCreated()
    {
        PetsSlotController.OnPetEquippedStatusChanged += OnEquippedChanged;
        PetsSaveController.OnPetLevelChange += OnLevelChanged;
        EventChannels.LevelStarted.OnValueChanged += IntroduceNextPet;
    }

    protected override void OnDestroyed()
    {
        PetsSlotController.OnPetEquippedStatusChanged -= OnEquippedChanged;
        PetsSaveController.OnPetLevelChange -= OnLevelChanged;
        EventChannels.LevelStarted.OnValueChanged -= IntroduceNextPet;
    }

    /// <summary>Says what a pet is good for: of one pet a run, until the player has heard of all.</summary>
    private void IntroduceNextPet()
    {
        if (Crowd.GameMode == GameMode.MainGame && Crowd.Pets.FirstOrDefault(static pet => PetsManager.Instance.IntroducedPets.Add(pet.PetType)) is { } pet)
        {
            var stat = pet.Config.GetActiveStatIncrease(Save.GetPetLevel(pet.PetType))[0]; // a floating text has no room for more
            string effect = StatsDisplayConfig.Current.GetStatText(stat.StatType, stat.Value, StatDisplayType.TextOnly, useShortenedPostfix: true);
            Sequence.Of(Crowd).Interval(IntroductionDelay).Callback(() => RunFloatingTexts.ShowReason(Crowd.Player, $"{pet.Config.Name}: {effect}"));
        }
    }

    private void OnEquippedChanged(PetType type, bool isEquipped) => Refresh();

    private void OnLevelChanged(PetType type, int level, bool isLevelUp) => RefreshMember(type);
}
