/*
 * Checks the hero item tables and returns one message per problem, each prefixed with the path of
 * the table file. CheckItems is an iterator that goes on after a problem, so one pass reports the
 * faults of both item generations, the sets and the chest rarities together.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Hero;

namespace Game.Tools;

internal sealed class HeroContentRules : IContentRules
{
    public IEnumerable<string> Check() => CheckItems(HeroItemConfig.Current).Select(static problem => "tables/hero/items.json: " + problem);

    private static IEnumerable<string> CheckItems(HeroItemConfig config)
    {
        if (config.CountToMergeItems < 2 || config.ItemCountsToLevelUp.Count == 0)
        {
            yield return "CountToMergeItems must be at least 2, and ItemCountsToLevelUp must not be empty.";
        }

        // Items of both generations and sets share one pool of keys, so an item may not reuse the
        // key of a set either.
        List<SerializableGuid> keys =
            [.. config.HeroItems.Select(static item => item.ItemKey), .. config.HeroItemsV2.Select(static item => item.ItemKey), .. config.ItemSets.Select(static set => set.Key)];
        if (keys.Distinct().Count() != keys.Count || keys.Contains(SerializableGuid.Empty))
        {
            yield return "Every item and set needs a key of its own.";
        }

        foreach (var item in config.HeroItems.Where(static item => !Assets.Has<Sprite>(item.Asset) || !item.ValidateItemSlot() || item.ItemBuffs.Count == 0))
        {
            yield return $"HeroItems: {item.ItemName} needs an icon, a slot and buffs.";
        }

        // Each item needs exactly one stat entry per rarity in the visuals config, so adding a
        // rarity there makes items fail until they get another entry.
        int qualities = RarityVisualsConfig.Current.Rarities.Count;
        foreach (var item in config.HeroItemsV2.Where(item => !Assets.Has<Sprite>(item.Asset) || item.HeroItemSet == null || item.StatModifications.Count != qualities))
        {
            yield return $"HeroItemsV2: {item.ItemName} needs an icon, a set and stats for every quality.";
        }

        // Except drops duplicates, so a rarity that both chests can roll is reported once.
        var rolled = new[] { ChestData.Common, ChestData.Rare }.SelectMany(static chest => chest.RaritySet.WeightedRarities).Select(static entry => entry.Rarity);
        foreach (var rarity in rolled.Except(config.HeroItems.Select(static item => item.Rarity)))
        {
            yield return $"HeroItems: a chest can roll {rarity.Name}, but no item has that rarity.";
        }
    }
}
