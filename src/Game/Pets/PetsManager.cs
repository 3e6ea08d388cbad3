using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Pets;

/// <summary>Entry point of the pets feature. The controllers exist also while the feature is switched off.</summary>
public sealed partial class PetsManager : Singleton<PetsManager>
{
    /// <summary>Beating this tower floor unlocks the pet build.</summary>
    public const int PetBuildUnlockFloor = 5;

    public PetsConfig Config => field ??= PetsConfig.Current;

    public PetsShopConfig ShopConfig => field ??= PetsShopConfig.Current;

    public PetsRemoteConfig RemoteConfig => Settings.Get<PetsRemoteConfig>();

    public PetsStatsController StatsController { get; private set; } = null!;

    public PetsBuildStatsController BuildStatsController { get; private set; } = null!;

    public PetsSaveController SaveController { get; private set; } = null!;

    public PetsSlotController SlotController { get; private set; } = null!;

    public PetsBuildController BuildController { get; private set; } = null!;

    public PetsAddressableController AddressableController { get; private set; } = null!;

    public PetsShopController ShopController { get; private set; } = null!;

    public PetMonthlyCardController PetMonthlyCardController { get; private set; } = null!;

    public bool IsActive => RemoteConfig.data.IsActive;

    public bool IsFeatureUnlock => !FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(NavigationState.Pets);

    /// <summary>Completes when the equipped pets' models are loaded.</summary>
    public IEnumerator<Wait> Init()
    {
        var data = PetsPersistentData.Current;
        StatsController = new(data, Config);
        BuildStatsController = new(data);
        SlotController = new(data, Config, RemoteConfig, StatsController);
        SaveController = new(data, Config, StatsController, SlotController);
        BuildController = new(data, Config, BuildStatsController);
        PetMonthlyCardController = new(data, Config, SlotController);
        AddressableController = new(Config, SlotController);
        ShopController = new PetsShopController(PetsShopPersistentData.Current, ShopConfig);
        ShopController.Init();
        if (new PetsMigrationController(Config, data, ShopController).TryFixMigratedData())
        {
            SlotController.RefreshPetSlotStatus(Config.PremiumSlotIndex); // a running card keeps its slot
        }

        ObjectPoolManager.Instance.GameplayPoolData.Add(PetProjectile.Template, 64);
        CrowdController.CompanionsJoining += static crowd => crowd.Add(new PetLineup()).Refresh();
        PlayerRatingCalculator.Instance.Add(nameof(PetsRating), PlayerRatingCalculator.GetPetsRating);
        yield return Wait.For(AddressableController.Init());
        if (IsActive)
        {
            SaveController.RecalculatePetStats();
            StatsCalculator.Instance.RegisterStatControllers([StatsController, BuildStatsController]);
            EventBusManager.Listen<LevelCompleteEventContext>(TryUnlockPetBuild);
        }
    }

    /// <summary>Takes effect, and saves, once the pet's model has loaded.</summary>
    public void EquipPet(PetType petType, int slotIndex)
    {
        if (Config.TryGetPetConfig(petType, out var pet))
        {
            RunWhileAlive(LoadAndEquip(pet, slotIndex));
        }
    }

    public void UnequipPet(PetType petType) => SlotController.UnequipPet(petType);

    private IEnumerator<Wait> LoadAndEquip(PetConfig pet, int slotIndex)
    {
        yield return Wait.For(AddressableController.TryLoadAsset(pet.ModelAsset));
        SlotController.EquipPet(pet.PetType, slotIndex);
    }

    private void TryUnlockPetBuild(LevelCompleteEventContext context)
    {
        if (context.GameMode == GameMode.Tower && context.LevelData.TowerFloorIndex >= PetBuildUnlockFloor)
        {
            BuildController.UnlockPetBuild();
        }
    }
}
