/*
 * Turns the saved items into the ordered cards that InventoryList lays out, and tells whether a
 * filter has something new. Of picks the source by filter and builds the sections through OfSet or
 * OfSlot. GetCopies repeats a pair once for each copy held, while the item set filter takes just
 * the best pair of each item.
 */
using Game.Core;
using Game.Data;

namespace Game.Hero.Screens;

using static Game.Hero.Screens.HeroShortcuts;
/// <summary>A run of cards in the inventory, in display order.</summary>
/// <param name="ItemSet">The set named above the cards; null in the list of a slot.</param>
public sealed record InventorySection(HeroItemSet? ItemSet, List<ItemQualityPair> Cards)
{
    /// <summary>The sections that a filter shows; empty ones are left out.</summary>
    public static List<InventorySection> Of(ItemFilterType filter)
    {
        IEnumerable<InventorySection> sections = filter switch
        {
            ItemFilterType.All => Catalogue.ItemSets.Select(static set => OfSet(set, ItemSets.GetItemSetItems(set).SelectMany(GetCopies))),
            ItemFilterType.ItemSet => Catalogue.ItemSets.Select(static set => OfSet(set, ItemSets.GetItemSetItems(set).Select(GetBestPair).OfType<ItemQualityPair>())),
            _ => [OfSlot(filter.AsItemSlotType())],
        };
        // The sort is stable, so sets with equally many cards keep the catalogue's order.
        return [.. sections.Where(static section => section.Cards.Count > 0).OrderByDescending(static section => section.Cards.Count)];
    }

    /// <summary>
    /// Follows the choices in Of without building cards: the item set filter looks only at the best
    /// pair, because lower qualities are not shown there.
    /// </summary>
    public static bool HasNewItems(ItemFilterType filter) => Catalogue.HeroItemsV2.Exists(filter, static (item, filter) => filter switch
    {
        ItemFilterType.All => item.HeroItemSet != null && ItemsV2.IsNewUnlockAnyRarity(item),
        ItemFilterType.ItemSet => item.HeroItemSet != null && GetBestPair(item) is { } pair && ItemsV2.IsNewUnlock(pair),
        _ => item.ItemSlotType == filter.AsItemSlotType() && ItemsV2.IsNewUnlockAnyRarity(item),
    });

    private static InventorySection OfSet(HeroItemSet set, IEnumerable<ItemQualityPair> pairs) =>
        new(set, [.. pairs.OrderByDescending(static pair => pair.Quality).ThenBy(static pair => pair.Item.ItemSlotType)]);

    private static InventorySection OfSlot(HeroItemSlotType slotType) => new(null,
    [
        .. SavedItemsV2.GetAllDataForSlot(slotType).SelectMany(static data => GetCopies(data.Item))
            .OrderByDescending(static pair => pair.Quality).ThenBy(static pair => pair.Item.ItemName, StringComparer.Ordinal),
    ]);

    /// <summary>
    /// A held count of 1200 gives 999 cards and a negative one gives none, where Enumerable.Repeat
    /// would throw. Equal pairs come out next to each other and the stable sorts keep them so,
    /// which InventoryList needs to find the first copy.
    /// </summary>
    private static IEnumerable<ItemQualityPair> GetCopies(HeroItemV2 item) => RarityVisualsConfig.Current.Rarities.SelectMany(rarity =>
        SavedItemsV2.TryGetSavedQualityData(item.ItemKey, rarity.Quality, out var held)
            ? Enumerable.Repeat(new ItemQualityPair(item, rarity.Quality), Math.Clamp(held.CollectedCount, 0, InventoryList.MaxCopiesShown))
            : []);
}
