using Engine;
using Game.Core;
using Game.Data;
using Game.Debugging;

namespace Game.Hero;

public sealed class HeroV2SimulationOptions() : VaskOptions("HeroV2")
{
    private const string NoActiveSet = "There is no active item set.";

    private static HeroManager Heroes => HeroManager.Instance;

    public void CollectAllItems()
    {
        if (Heroes.UseItemSets)
        {
            Heroes.ItemConfig.HeroItemsV2.ForEach(static item => Heroes.ItemV2Controller.Collect(new(item, RarityQuality.Common)));
        }

        Heroes.ItemConfig.HeroItems.ForEach(Heroes.ItemController.Collect);
    }

    public void CollectRandomItem()
    {
        var items = Heroes.ItemConfig.HeroItemsV2;
        var rarities = RarityVisualsConfig.Current.Rarities;
        Heroes.ItemV2Controller.Collect(new(items[Rng.Shared.NextInt(items.Count)], rarities[Rng.Shared.NextInt(rarities.Count)].Quality));
    }

    public void MergeAllMergeableItems() => Heroes.ItemConfig.HeroItemsV2.ForEach(
        static item => RarityVisualsConfig.Current.Rarities.ForEach(rarity => Heroes.ItemV2Controller.TryToMergeItem(new(item, rarity.Quality))));

    public void LogActiveItemSet() =>
        HeroReports.Log(Heroes.ItemSetController.TryGetActiveItemSet(out var set) ? "Active item set: " + set.Name.VaskLogColor(LogCategoryType.Hero) : NoActiveSet);

    public void LogActiveItemSetBuffs()
    {
        string buffs = string.Concat(Heroes.ItemSetStatsController.GetAllStatModifications().Select(static (buff, index) =>
            $"{index + 1}-{buff.StatType.ToString().VaskLogColor(LogCategoryType.Hero)} for {FormattableString.Invariant($"{buff.Value}").Green()}\n"));
        HeroReports.Log(!Heroes.ItemSetController.TryGetActiveItemSet(out var set) ? NoActiveSet
            : buffs == "" ? "There is no active item set buff." : $"{set.Name} buffs:\n{buffs}");
    }

    public void LogMergeableItems()
    {
        var pairs = Heroes.ItemV2Controller.GetAllMergeables();
        var names = pairs.Select(static pair => $"{pair.Item.ItemName}({pair.Rarity.Name.Color(pair.Rarity.Color)}) | ");
        HeroReports.Log($"Found {pairs.Count} mergeable item(s):\n{string.Concat(names)}\n");
    }
}
