using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Champions;

/// <summary>The rules for slots, unlocking, levelling and group bonuses. The only writer of the champions' save section.</summary>
public sealed class ChampionsSaveController(
    ChampionsPersistentData championsData, ChampionsConfig config, ChampionsRemoteConfig remoteConfig, ChampionsStatsController statsController)
    : UnitSaveController<ChampionType>(LogCategoryType.Champion)
{
    /// <summary>The only slot that diamonds can open.</summary>
    public const int SecondSlotIndex = 1;

    private static readonly HostEvent<Action<ChampionType>> _championUnlocked = new();
    private static readonly HostEvent<Action<ChampionType, int>> _championLevelUp = new();
    private static readonly HostEvent<Action<ChampionType, bool>> _championActiveStatusChanged = new();
    private static readonly HostEvent<Action<ChampionGroup>> _championGroupActiveCountChanged = new();
    private static readonly HostEvent<Action<int, bool>> _slotStateChanged = new();

    public static event Action<ChampionType> OnChampionUnlocked { add => _championUnlocked.Add(value); remove => _championUnlocked.Remove(value); }

    /// <summary>Raised with the new level.</summary>
    public static event Action<ChampionType, int> OnChampionLevelUp { add => _championLevelUp.Add(value); remove => _championLevelUp.Remove(value); }

    /// <summary>Raised with true when a champion enters a slot, before the group bonus follows.</summary>
    public static event Action<ChampionType, bool> OnChampionActiveStatusChanged
    {
        add => _championActiveStatusChanged.Add(value);
        remove => _championActiveStatusChanged.Remove(value);
    }

    public static event Action<ChampionGroup> OnChampionGroupActiveCountChanged
    {
        add => _championGroupActiveCountChanged.Add(value);
        remove => _championGroupActiveCountChanged.Remove(value);
    }

    /// <summary>Raised with the slot index and true if the slot is now open.</summary>
    public static event Action<int, bool> OnSlotStateChanged { add => _slotStateChanged.Add(value); remove => _slotStateChanged.Remove(value); }

    public float SecondSlotPrice => remoteConfig.data.SecondSlotUnlockPrice;

    protected override Dictionary<int, ChampionType> Lineup => championsData.ActiveChampions;

    protected override int SlotCount => config.MaximumActiveChampionCount;

    /// <summary>In slot order.</summary>
    public List<(int Slot, ChampionType Type)> GetActiveChampions() => GetSortedLineup();

    /// <summary>In the order in which they were unlocked.</summary>
    public List<ChampionType> GetUnlockedChampions() =>
        [.. championsData.ChampionPersistentDatas.Where(static record => record.IsUnlocked).Select(static record => record.ChampionType)];

    public bool TryGetChampionTypeFromSlot(int slotIndex, out ChampionType championType) => FindUnit(slotIndex, out championType);

    public bool TryGetPersistentData(ChampionType championType, out ChampionPersistentData record) =>
        (record = championsData.ChampionPersistentDatas.Find(championType, static (candidate, type) => candidate.ChampionType == type)!) != null;

    public bool TryGetChampionSlot(ChampionType championType, out int slot) => FindSlot(championType, out slot);

    public bool TryGetEmptySlot(out int slot) => FindEmptySlot(out slot);

    public override bool IsSlotUnlocked(int slotIndex) => championsData.SlotStates.GetValueOrDefault(slotIndex);

    public bool IsOnlyFirstSlotUnlocked() => GetUnlockedSlotCount() == 1;

    public bool IsChampionUnlocked(ChampionType championType) => TryGetPersistentData(championType, out var record) && record.IsUnlocked;

    public bool IsChampionActive(ChampionType championType) => championsData.ActiveChampions.ContainsValue(championType);

    /// <summary>0 for a champion that was never unlocked.</summary>
    public int GetChampionLevel(ChampionType championType) => TryGetPersistentData(championType, out var record) ? record.Level : 0;

    public bool IsChampionMaxLevel(ChampionType championType) => GetChampionLevel(championType) >= config.MaximumChampionLevel;

    public int GetMaximumActiveGroupCount() => championsData.ActiveChampionGroups.Values.DefaultIfEmpty().Max();

    /// <summary>True if the tokens alone pay for the next champion.</summary>
    public bool IsAnyChampionUnlockable() =>
        config.TryGetNextUnlockableChampion(out var next) && remoteConfig.TryGetChampionUnlockPrice(next, out float price) &&
        CurrencyType.ChampionUnlockToken.CanPay(price);

    public bool TryGetLevelUpPrice(ChampionType championType, out List<(CurrencyType Currency, float Amount)> price)
    {
        price = config.TryGetChampion(championType, out var champion) && TryGetPersistentData(championType, out var record)
            ? champion.GetLevelUpPrice(record.Level + 1)
            : [];
        return price.Count > 0;
    }

    /// <summary>Ignores the maximum level.</summary>
    public bool IsChampionLevelUpAffordable(ChampionType championType)
    {
        if (!config.TryGetChampion(championType, out var champion) || !TryGetPersistentData(championType, out var record))
        {
            return false;
        }

        var (shards, tokens) = remoteConfig.GetChampionLevelUpPrice(record.Level + 1);
        return champion.ShardType.CanPay(shards) && CurrencyType.ChampionUpgradeToken.CanPay(tokens);
    }

    public bool CanLevelUp(ChampionType championType) => !IsChampionMaxLevel(championType) && IsChampionLevelUpAffordable(championType);

    public bool IsAnyChampionLevelUpAffordable() => championsData.ChampionPersistentDatas.Exists(this, static (record, save) => save.CanLevelUp(record.ChampionType));

    public void UnlockSlot(int slotIndex, string source)
    {
        if (!IsSlotUnlocked(slotIndex))
        {
            championsData.SlotStates[slotIndex] = true;
            Report($"Champion slot {slotIndex + 1} {"unlocked".Green()}");
            OmbreluxLogger.Current.ChampionSlotUnlocked(slotIndex, source);
            _slotStateChanged.Listeners?.Invoke(slotIndex, true);
        }
    }

    /// <summary>Leaves the slot's champion in place.</summary>
    public void LockSlot(int slotIndex)
    {
        championsData.SlotStates[slotIndex] = false;
        Report($"Champion slot {slotIndex + 1} {"locked".Green()}");
        _slotStateChanged.Listeners?.Invoke(slotIndex, false);
    }

    /// <summary>Opens the second slot early for diamonds. An open slot is never sold.</summary>
    public bool TryPurchaseSecondSlot()
    {
        float price = SecondSlotPrice;
        if (IsSlotUnlocked(SecondSlotIndex) || !CurrencyType.Diamond.CanPay(price))
        {
            return false;
        }

        RewardGranter.Grant(() =>
        {
            CurrencyType.Diamond.Pay(price);
            UnlockSlot(SecondSlotIndex, "diamond");
        });
        return true;
    }

    public void ClearSlot(int slotIndex)
    {
        if (TryGetChampionTypeFromSlot(slotIndex, out var championType))
        {
            DeactivateChampion(championType);
        }
    }

    public void ClearLockedSlots() => Slots.Where(slot => !IsSlotUnlocked(slot)).ToList().ForEach(ClearSlot);

    public bool IsNextToUnlock(ChampionType championType) => config.TryGetNextUnlockableChampion(out var next) && next == championType;

    /// <summary>The next champion costs all tokens that the player has, topped up with diamonds; any other costs diamonds alone.</summary>
    /// <returns>False if the champion isn't for sale.</returns>
    public bool TryGetUnlockPrice(ChampionType championType, out float tokens, out float diamonds)
    {
        bool isForSale = remoteConfig.TryGetChampionUnlockPrice(championType, out float price);
        tokens = IsNextToUnlock(championType) ? MathF.Min(price, CurrencyType.ChampionUnlockToken.Balance()) : 0;
        diamonds = (price - tokens) * remoteConfig.data.UnlockTokenDiamondExchangeRate;
        return isForSale;
    }

    public bool TryUnlockChampion(ChampionType championType, float unlockTokenAmount, float diamondAmount)
    {
        if (championType == ChampionType.None)
        {
            return Refuse($"{championType} is invalid!");
        }

        if (!TryGetConfig(championType, out _))
        {
            return false;
        }

        if (!CurrencyType.ChampionUnlockToken.CanPay(unlockTokenAmount) || !CurrencyType.Diamond.CanPay(diamondAmount))
        {
            return Refuse($"{championType} champion unlock is not affordable!");
        }

        if (IsChampionUnlocked(championType))
        {
            return Refuse($"{championType} champion is already unlocked!");
        }

        RewardGranter.Grant(() => Unlock(championType, unlockTokenAmount, diamondAmount));
        return true;
    }

    /// <summary>Moves the champion into the slot and takes out the slot's occupant. The slot must be open.</summary>
    public void ActivateChampion(ChampionType championType, int slotIndex)
    {
        if (championType == ChampionType.None || (TryGetChampionSlot(championType, out int current) && current == slotIndex)
            || !TryGetConfig(championType, out var champion))
        {
            return;
        }

        if (!IsChampionUnlocked(championType))
        {
            Refuse($"{championType} champion is not unlocked yet!");
            return;
        }

        RewardGranter.Grant(() =>
        {
            DeactivateChampion(championType);
            ClearSlot(slotIndex);
            championsData.ActiveChampions[slotIndex] = championType;
            Report($"{championType} champion {"activated!".Green()}");
            OmbreluxLogger.Current.ChampionEquipped(championType, slotIndex);
            _championActiveStatusChanged.Listeners?.Invoke(championType, true);
            ChangeGroupCount(champion.ChampionGroup, 1);
        });
    }

    public void DeactivateChampion(ChampionType championType)
    {
        if (TryGetConfig(championType, out var champion) && TryGetChampionSlot(championType, out int slot))
        {
            RewardGranter.Grant(() =>
            {
                championsData.ActiveChampions.Remove(slot);
                Report($"{championType} champion {"deactivated!".Red()}");
                _championActiveStatusChanged.Listeners?.Invoke(championType, false);
                ChangeGroupCount(champion.ChampionGroup, -1);
            });
        }
    }

    public bool TryLevelUpChampion(ChampionType championType)
    {
        if (!TryGetConfig(championType, out var champion))
        {
            return false;
        }

        if (!TryGetPersistentData(championType, out var record))
        {
            return Refuse($"{championType} champion missing persistent data!");
        }

        if (IsChampionMaxLevel(championType))
        {
            return Refuse($"{championType} champion is max level!");
        }

        if (!IsChampionLevelUpAffordable(championType))
        {
            return Refuse($"{championType} champion level up is not affordable!");
        }

        RewardGranter.Grant(() => LevelUp(champion, record));
        return true;
    }

    /// <summary>Rebuilds the group counts and bonuses from the slots, whatever was saved.</summary>
    public void RecalculateChampionGroups()
    {
        statsController.ClearChampionGroupStats();
        championsData.ActiveChampionGroups.Clear();
        foreach (var (_, type) in GetActiveChampions())
        {
            if (config.TryGetChampion(type, out var champion))
            {
                ChangeGroupCount(champion.ChampionGroup, 1);
            }
        }
    }

    /// <summary>Reports a champion that the tables don't know.</summary>
    private bool TryGetConfig(ChampionType championType, out Champion champion) =>
        config.TryGetChampion(championType, out champion) || Refuse($"{championType} champion missing config data!");

    private void Unlock(ChampionType championType, float unlockTokenAmount, float diamondAmount)
    {
        CurrencyType.ChampionUnlockToken.Pay(unlockTokenAmount);
        CurrencyType.Diamond.Pay(diamondAmount);
        if (!TryGetPersistentData(championType, out var record))
        {
            championsData.ChampionPersistentDatas.Add(record = ChampionPersistentData.CreateChampionPersistentData(championType, true, 1));
        }

        record.IsUnlocked = true;
        Report($"{championType} champion {"unlocked!".Green()}");
        _championUnlocked.Listeners?.Invoke(championType);
        OmbreluxLogger.Current.ChampionUnlocked(championType, unlockTokenAmount, diamondAmount);
        if (diamondAmount > 0)
        {
            OmbreluxLogger.Current.DiamondSpent("champion_unlock", (int)diamondAmount);
        }

        EventBusManager.Raise(new ChampionEventContext(GameMode.MainGame, championType, ChampionOperation.Unlock, 0));
    }

    private void LevelUp(Champion champion, ChampionPersistentData record)
    {
        var championType = record.ChampionType;
        foreach (var (currency, amount) in champion.GetLevelUpPrice(record.Level + 1))
        {
            currency.Pay(amount, GameMode.Any, CurrencyActionSource.InLevel);
        }

        int level = ++record.Level;
        Report($"{championType} champion {$"leveled up (Lv {level})!".Green()}");
        OmbreluxLogger.Current.ChampionUpgraded(championType, level);
        _championLevelUp.Listeners?.Invoke(championType, level);
        EventBusManager.Raise(new ChampionEventContext(GameMode.MainGame, championType, ChampionOperation.Upgrade, level));
    }

    private void ChangeGroupCount(ChampionGroup group, int change)
    {
        if (group == ChampionGroup.None)
        {
            return;
        }

        int before = championsData.ActiveChampionGroups.GetValueOrDefault(group);
        int count = before + change;
        ApplyTier(before, group, sign: -1);
        ApplyTier(count, group, sign: 1);
        championsData.ActiveChampionGroups[group] = count;
        Report($"{group} champion group count changed to {$"{count}".Color(change > 0 ? "green" : "red")}");
        _championGroupActiveCountChanged.Listeners?.Invoke(group);
    }

    private void ApplyTier(int activeCount, ChampionGroup group, int sign)
    {
        if (config.TryGetChampionGroupStatData(activeCount, out var tier))
        {
            tier.StatModifications.ForEach(bonus => statsController.IncreaseStat(sign * bonus.Value, bonus.StatType, group));
        }
    }
}
