using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;
using Game.Integration;

namespace Game.Hero;

/// <summary>Keeps at most one item set active: the first with enough equipped items.</summary>
public sealed class HeroItemSetController(
    HeroItemSetStatsController stats, ItemSetRecord data, HeroItemV2Controller items, HeroItemV2SaveController save, HeroItemConfig config)
{
    private static readonly HostEvent<Action<HeroItemSet, bool>> _itemSetStatusChanged = new();

    /// <summary>A set that is replaced by another one is not reported.</summary>
    public static event Action<HeroItemSet, bool> OnItemSetStatusChanged { add => _itemSetStatusChanged.Add(value); remove => _itemSetStatusChanged.Remove(value); }

    public List<HeroItemV2> GetItemSetItems(HeroItemSet set) => config.HeroItemsV2.FindAll(item => item.HeroItemSet == set);

    public (int Worn, int Needed) GetItemSetProgress(HeroItemSet set)
    {
        int worn = 0, needed = 0;
        foreach (var item in config.HeroItemsV2)
        {
            if (item.HeroItemSet == set)
            {
                needed = config.CountToActivateHeroItemSet;
                worn += items.IsEquippedAnyRarity(item) ? 1 : 0;
            }
        }

        return (worn, needed);
    }

    public bool IsItemSetActive(SerializableGuid key) => data.ActiveItemSetKey == key;

    public bool TryGetActiveItemSet([NotNullWhen(true)] out HeroItemSet? set) => (set = config.GetItemSet(data.ActiveItemSetKey)) != null;

    public void RefreshActiveItemSet()
    {
        if (FindCompleteSet(save.GetEquippedItemKeys().Select(config.GetItemV2)) is { } set)
        {
            TrySetActive(set);
        }
        else
        {
            TryClearActiveItemSet();
        }
    }

    public void TrySetActive(HeroItemSet set)
    {
        if (IsItemSetActive(set.Key))
        {
            return;
        }

        if (TryGetActiveItemSet(out var previous))
        {
            stats.DisableItemSetStats(previous);
        }

        stats.EnableItemSetStats(set);
        data.ActiveItemSetKey = set.Key;
        _itemSetStatusChanged.Listeners?.Invoke(set, true);
        HeroReports.Log($"{set.Name.VaskLogColor(LogCategoryType.Hero)} {"activated".Green()}!");
        OmbreluxLogger.Current.HeroItemSetActivated(set.Name);
    }

    public void TryClearActiveItemSet()
    {
        if (TryGetActiveItemSet(out var set))
        {
            stats.DisableItemSetStats(set);
            data.ActiveItemSetKey = SerializableGuid.Empty;
            _itemSetStatusChanged.Listeners?.Invoke(set, false);
            HeroReports.Log($"Active item set {"deactivated".Red()}!");
        }
    }

    /// <returns>The first set with enough items.</returns>
    private HeroItemSet? FindCompleteSet(IEnumerable<HeroItemV2?> worn)
    {
        Dictionary<HeroItemSet, int> counts = [];
        return worn.Select(static item => item?.HeroItemSet).OfType<HeroItemSet>()
            .FirstOrDefault(set => (counts[set] = counts.GetValueOrDefault(set) + 1) >= config.CountToActivateHeroItemSet);
    }
}
