using Engine;
using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;

namespace Game.Hero;

/// <summary>Opens chests of levelled items.</summary>
public sealed class ItemChestController(HeroesSavedData data, HeroItemConfig config) : ChestCounter(data.BoughtChestDatas)
{
    public Action<ChestData, List<HeroItem>>? OnChestUnlocked { get; set; }

    public List<HeroItem> CollectItems(ChestData chestData)
    {
        var items = CollectItem(chestData, config.GetRandomItem(chestData, GetBoughtChestCount(chestData)));
        ReportOpened(chestData);
        return items;
    }

    /// <summary>Opens the chest with a given item in it, and without a chest event on the bus.</summary>
    public List<HeroItem> CollectItem(ChestData chestData, HeroItem item)
    {
        HeroManager.Instance.ItemController.Collect(item);
        IncreaseBoughtChestCount(chestData);
        OnChestUnlocked?.Invoke(chestData, [item]);
        return [item];
    }
}
