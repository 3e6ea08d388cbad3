using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Pets;

/// <summary>The rules for summoning, unlocking and levelling pets.</summary>
public sealed class PetsSaveController(PetsPersistentData data, PetsConfig config, PetsStatsController statsController, PetsSlotController slotController)
{
    private static readonly HostEvent<Action<PetType>> _petCollected = new();
    private static readonly HostEvent<Action<PetType, int, bool>> _petLevelChange = new();
    private static readonly HostEvent<Action<int>> _petSummonQualityLevelChanged = new();
    private static readonly HostEvent<Action<PetType, PetUnlockStatus>> _petUnlockStatusChanged = new();

    public static event Action<PetType> OnPetCollected { add => _petCollected.Add(value); remove => _petCollected.Remove(value); }

    /// <summary>Receives the new level, and true for a level-up.</summary>
    public static event Action<PetType, int, bool> OnPetLevelChange { add => _petLevelChange.Add(value); remove => _petLevelChange.Remove(value); }

    public static event Action<int> OnPetSummonQualityLevelChanged { add => _petSummonQualityLevelChanged.Add(value); remove => _petSummonQualityLevelChanged.Remove(value); }

    public static event Action<PetType, PetUnlockStatus> OnPetUnlockStatusChanged { add => _petUnlockStatusChanged.Add(value); remove => _petUnlockStatusChanged.Remove(value); }

    public int GetPetLevel(PetType petType) => data.GetPetPersistentData(petType).Level;

    public PetUnlockStatus GetPetUnlockStatus(PetType petType) => data.GetPetPersistentData(petType).PetUnlockStatus;

    public bool IsPetMaxLevel(PetType petType) => GetPetLevel(petType) >= config.MaximumPetLevel;

    public List<PetType> GetAllUnlockedPets() => [.. data.PetPersistentDatas.Where(IsUnlocked).Select(static pet => pet.PetType)];

    public int GetSummonQualityXp() => data.CollectedEggCount;

    public int GetPetSummonQualityLevel() => data.PetSummonQualityLevel;

    public bool TryGetPetSummonQualityThreshold(int level, out int threshold) => PetsUtils.TryGetQualityThreshold(level, config.PetSummonQualityLevelThresholds, out threshold);

    public bool IsAnyPetUnlockable() => config.PetConfigs.Exists(this, static (pet, save) => save.GetPetUnlockStatus(pet.PetType) == PetUnlockStatus.Unlockable);

    public bool IsAnyPetLevelUpAffordable() => data.PetPersistentDatas.Exists(this, static (pet, save) => save.CanLevelUp(pet.PetType));

    public bool CanLevelUp(PetType petType) =>
        GetPetUnlockStatus(petType) == PetUnlockStatus.Unlocked && !IsPetMaxLevel(petType) && IsPetLevelUpAffordable(petType, out _, out _);

    public bool IsPetLevelUpAffordable(PetType petType, out float neededEggCount, out float neededPetFoodCount)
    {
        neededEggCount = 0;
        neededPetFoodCount = 0;
        if (!config.TryGetPetConfig(petType, out var pet))
        {
            return false;
        }

        var (eggs, food) = config.GetPetLevelUpCostAtLevel(pet.RarityQuality, GetPetLevel(petType));
        neededEggCount = MathF.Max(0, eggs - pet.PetEggType.Balance());
        neededPetFoodCount = MathF.Max(0, food - CurrencyType.PetFood.Balance());
        return neededEggCount == 0 && neededPetFoodCount == 0;
    }

    /// <summary>Eggs if there are enough, otherwise diamonds, which are cheaper for ten pets at once.</summary>
    public CurrencyModification GetSummonCost(int count) => CurrencyType.PetEgg.CanPay(count)
        ? new(CurrencyType.PetEgg, count)
        : new(CurrencyType.Diamond, count == PetsConfig.LargeSummonCount ? config.Summon10Cost : count * config.SummonCost);

    /// <summary>Pays for and summons pets. Each is rolled at the summon level that the previous ones have reached.</summary>
    public bool TryCollectPet(out List<PetType> collectedPets, CurrencyModification cost, int count)
    {
        collectedPets = [];
        if (!cost.CurrencyType.CanPay(cost.Value))
        {
            return false;
        }

        collectedPets = RewardGranter.Grant(() => BuyPets(cost, count));
        return true;
    }

    /// <summary>Grants one of the pet's own eggs, which also counts towards the summon level.</summary>
    public void CollectPet(PetType petType)
    {
        if (!PetsUtils.TryGetConfig(config, petType, out var pet))
        {
            return;
        }

        pet.PetEggType.Receive(1);
        data.CollectedEggCount++;
        OmbreluxLogger.Current.EggOpened(data.PetSummonQualityLevel, petType, pet.RarityQuality);
        PetsUtils.Report($"{petType} {"collected!".Green()}");
        EventBusManager.Raise(new PetEventContext(GameMode.MainGame, petType, PetOperation.Collect));
        _petCollected.Listeners?.Invoke(petType);
        TrySetPetUnlockable(pet);
        TryRefreshPetSummonQualityLevel();
    }

    public bool TryRefreshPetSummonQualityLevel()
    {
        int level = PetsUtils.GetQualityLevel(config.PetSummonQualityLevelThresholds, data.CollectedEggCount);
        if (level == data.PetSummonQualityLevel)
        {
            return false;
        }

        data.PetSummonQualityLevel = level;
        _petSummonQualityLevelChanged.Listeners?.Invoke(level);
        return true;
    }

    public bool TryUnlockPet(PetType petType)
    {
        if (!PetsUtils.TryGetConfig(config, petType, out var pet))
        {
            return false;
        }

        if (GetPetUnlockStatus(petType) == PetUnlockStatus.Unlocked)
        {
            return PetsUtils.Refuse($"{petType} already unlocked!");
        }

        if (!config.TryGetPetUnlockCost(petType, out float cost))
        {
            return PetsUtils.Refuse($"{petType} missing cost config!");
        }

        if (!pet.PetEggType.CanPay(cost))
        {
            return PetsUtils.Refuse($"{petType} cannot {"unlock".Red()}");
        }

        RewardGranter.Grant(() =>
        {
            pet.PetEggType.Pay(cost);
            Unlock(petType);
        });
        return true;
    }

    public void ForceUnlockPetDebug(PetType petType)
    {
        if (PetsUtils.TryGetConfig(config, petType, out _))
        {
            Unlock(petType);
        }
    }

    public bool TryLevelUpPet(PetType petType)
    {
        if (!PetsUtils.TryGetConfig(config, petType, out var pet))
        {
            return false;
        }

        if (IsPetMaxLevel(petType))
        {
            return PetsUtils.Refuse($"{petType} is max level already!");
        }

        if (!IsPetLevelUpAffordable(petType, out float eggs, out float food))
        {
            return PetsUtils.Refuse($"{petType} cannot {$"level up(needs {eggs} eggs, {food} pet food)!".Red()}");
        }

        RewardGranter.Grant(() => LevelUp(pet));
        return true;
    }

    /// <summary>Rebuilds the saved stat totals, the summon level and the unlockable marks from the pets' levels and eggs.</summary>
    public void RecalculatePetStats()
    {
        statsController.ClearStats();
        config.PetConfigs.ForEach(pet => statsController.ApplyEffects(pet, 1, slotController.IsPetEquipped(pet.PetType), passive: true));
        TryRefreshPetSummonQualityLevel();
        config.PetConfigs.ForEach(TrySetPetUnlockable);
    }

    public bool TryGetCompensationReward(out List<CurrencyModification> rewards)
    {
        rewards = [.. data.CompensationReward.Where(static entry => entry.CurrencyType != CurrencyType.None)
            .Select(static entry => new CurrencyModification(entry.CurrencyType, entry.Value))];
        return rewards.Count > 0;
    }

    private bool IsUnlocked(PetPersistentData pet) => pet.PetUnlockStatus == PetUnlockStatus.Unlocked && config.TryGetPetConfig(pet.PetType, out _);

    private List<PetType> BuyPets(CurrencyModification cost, int count)
    {
        cost.CurrencyType.Pay(cost.Value);
        if (cost.CurrencyType == CurrencyType.Diamond)
        {
            OmbreluxLogger.Current.DiamondSpent("egg", (int)cost.Value);
            PetShopUtils.TrySendEggClaimedEvent(CurrencyType.PetEgg, count, "Summon", cost.Value);
        }

        List<PetType> collectedPets = [];
        for (int i = 0; i < count; i++)
        {
            collectedPets.Add(config.GetRandomPetBySummonQuality(data.PetSummonQualityLevel));
            CollectPet(collectedPets[i]);
        }

        slotController.TryRefreshAllSlotsStatus();
        return collectedPets;
    }

    private void LevelUp(PetConfig pet)
    {
        var petType = pet.PetType;
        var record = data.GetPetPersistentData(petType);
        var cost = config.GetPetLevelUpCostAtLevel(pet.RarityQuality, record.Level);
        bool isPassiveChange = config.IsPassiveStatChangeLevel(record.Level + 1);
        statsController.ApplyEffects(pet, -1, slotController.IsPetEquipped(petType), isPassiveChange);
        pet.PetEggType.Pay(cost.Eggs);
        CurrencyType.PetFood.Pay(cost.PetFood);
        record.Level++;
        statsController.ApplyEffects(pet, 1, slotController.IsPetEquipped(petType), isPassiveChange);

        PetsUtils.Report($"{petType} {$"leveled up (Lv {record.Level})!".Green()}");
        OmbreluxLogger.Current.PetUpgraded(record.Level, petType, pet.RarityQuality);
        EventBusManager.Raise(new PetEventContext(GameMode.MainGame, petType, PetOperation.Upgrade));
        _petLevelChange.Listeners?.Invoke(petType, record.Level, true);
    }

    private void TrySetPetUnlockable(PetConfig pet)
    {
        if (GetPetUnlockStatus(pet.PetType) != PetUnlockStatus.Unlocked
            && config.TryGetPetUnlockCost(pet.PetType, out float cost) && pet.PetEggType.CanPay(cost))
        {
            data.GetPetPersistentData(pet.PetType).PetUnlockStatus = PetUnlockStatus.Unlockable;
            _petUnlockStatusChanged.Listeners?.Invoke(pet.PetType, PetUnlockStatus.Unlockable);
        }
    }

    private void Unlock(PetType petType)
    {
        data.GetPetPersistentData(petType).PetUnlockStatus = PetUnlockStatus.Unlocked;
        PetsUtils.Report($"{petType} {"unlocked".Green()}.");
        OmbreluxLogger.Current.PetUnlocked(petType, "egg");
        _petUnlockStatusChanged.Listeners?.Invoke(petType, PetUnlockStatus.Unlocked);
    }
}
