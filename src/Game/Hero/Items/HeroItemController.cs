using Engine;
using Game.Data;
using Game.Integration;

namespace Game.Hero;

/// <summary>The rules of the levelled items. What the player decides is saved at once, and a collected item with its chest.</summary>
public sealed class HeroItemController(HeroItemSaveController save, HeroItemStatsController stats, HeroItemConfig config)
{
    private static readonly HostEvent<Action<HeroItem>> _heroItemCollected = new();
    private static readonly HostEvent<Action<HeroItemSlotChangeParams>> _heroItemSlotChanged = new();
    private static readonly HostEvent<Action<HeroItem>> _heroItemInspected = new();

    public static event Action<HeroItem> OnHeroItemCollected { add => _heroItemCollected.Add(value); remove => _heroItemCollected.Remove(value); }

    public static event Action<HeroItemSlotChangeParams> OnHeroItemSlotChanged { add => _heroItemSlotChanged.Add(value); remove => _heroItemSlotChanged.Remove(value); }

    public static event Action<HeroItem> OnHeroItemInspected { add => _heroItemInspected.Add(value); remove => _heroItemInspected.Remove(value); }

    public bool IsEquipped(HeroItem item) => save.GetItemSavedData(item.ItemKey) is { EquippedItemSlotType: not HeroItemSlotType.Unequipped };

    public bool IsNewUnlock(HeroItem item) => save.GetItemSavedData(item.ItemKey) is { NewUnlock: true };

    public bool IsUpgradeable(HeroItem item) => save.TryGetSavedData(item.ItemKey, out var record)
        && !item.IsMaxLevel(record.Level) && record.CollectedCount >= config.GetItemCountToLevelUp(record.Level);

    public bool IsAnyItemUpgradeable() => config.HeroItems.Exists(IsUpgradeable);

    public bool TryGetLevel(HeroItem item, out int level)
    {
        level = save.GetItemSavedData(item.ItemKey)?.Level ?? 0;
        if (level == 0)
        {
            HeroReports.Log($"There is no saved item data for {item.ItemName}!");
        }

        return level > 0;
    }

    public void Collect(HeroItem item)
    {
        if (save.IsExists(item.ItemKey))
        {
            save.IncreaseCollectedCount(item, 1);
        }
        else
        {
            stats.ApplyPassiveBuffs(item, save.Add(item).Level);
        }

        _heroItemCollected.Listeners?.Invoke(item);
        OmbreluxLogger.Current.HeroItemPurchased(save.TotalCollectedItemCount, item.Rarity.Quality);
        HeroReports.Raise(item: new(item, ItemOperation.Collect));
    }

    public void TryToIncreaseLevel(HeroItem item)
    {
        if (IsUpgradeable(item) && TryGetLevel(item, out int level))
        {
            RewardGranter.Grant(() =>
            {
                IncreaseLevel(item, config.GetItemCountToLevelUp(level));
                OmbreluxLogger.Current.HeroItemUpgraded(save.TotalCollectedItemCount);
            });
        }
    }

    public void IncreaseLevel(HeroItem item, int countToLevelUp)
    {
        if (!TryGetLevel(item, out int level))
        {
            return;
        }

        bool isEquipped = IsEquipped(item);
        if (isEquipped)
        {
            stats.RevertBuffs(item, level);
        }

        stats.RevertPassiveBuffs(item, level);
        level = save.IncreaseLevel(item);
        if (isEquipped)
        {
            stats.ApplyBuffs(item, level);
        }

        stats.ApplyPassiveBuffs(item, level);
        save.DecreaseCollectedCount(item, countToLevelUp);
        _heroItemSlotChanged.Listeners?.Invoke(new(item, level, HeroItemSlotChangeStatus.LevelUp));
        HeroReports.Raise(item: new(item, ItemOperation.Upgrade));
    }

    public void ToggleEquipped(HeroItem item) => RewardGranter.Grant(() =>
    {
        if (IsEquipped(item))
        {
            Unequip(item);
        }
        else if (TryGetLevel(item, out _))
        {
            save.GetAllDataForSlot(item.ItemSlotType).ForEach(entry => Unequip(entry.Item));
            Equip(item);
        }
    });

    public void Equip(HeroItem item)
    {
        if (TryGetLevel(item, out int level) && !IsEquipped(item))
        {
            save.SetItemAsEquipped(item);
            stats.ApplyBuffs(item, level);
            _heroItemSlotChanged.Listeners?.Invoke(new(item, level, HeroItemSlotChangeStatus.Equip));
            HeroReports.Raise(item: new(item, ItemOperation.Equiped));
        }
    }

    public void Unequip(HeroItem item)
    {
        if (TryGetLevel(item, out int level) && IsEquipped(item))
        {
            save.SetItemAsUnequipped(item);
            stats.RevertBuffs(item, level);
            _heroItemSlotChanged.Listeners?.Invoke(new(item, level, HeroItemSlotChangeStatus.Unequip));
        }
    }

    public void Inspected(HeroItem item)
    {
        if (IsNewUnlock(item))
        {
            save.TrySetItemNewUnlockToggle(item.ItemKey, false);
            _heroItemInspected.Listeners?.Invoke(item);
        }
    }
}
