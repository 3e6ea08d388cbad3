using Engine;
using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Offers.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Short access to the hero's rules, and lookups that his screens share.</summary>
internal static class HeroShortcuts
{
    public const string NoGearText = "Equip gear to make your hero stronger.";

    /// <summary>In the order of the inventory's filters.</summary>
    public static readonly HeroItemSlotType[] SlotTypes =
        [HeroItemSlotType.Weapon, HeroItemSlotType.Helmet, HeroItemSlotType.Armor, HeroItemSlotType.Boot, HeroItemSlotType.Necklace, HeroItemSlotType.Ring];

    public static HeroTab Tab => UIManager.Instance.Navigation.GetTab<HeroTab>()!;

    public static HeroItemConfig Catalogue => HeroManager.Instance.ItemConfig;

    public static HeroItemController Items => HeroManager.Instance.ItemController;

    public static HeroItemSaveController SavedItems => HeroManager.Instance.ItemSaveController;

    public static HeroItemV2Controller ItemsV2 => HeroManager.Instance.ItemV2Controller;

    public static HeroItemV2SaveController SavedItemsV2 => HeroManager.Instance.ItemV2SaveController;

    public static HeroItemSetController ItemSets => HeroManager.Instance.ItemSetController;

    public static bool HasAnyKey =>
        CurrencyType.CommonKey.Balance() >= 1 || CurrencyType.RareKey.Balance() >= 1;

    public static Sprite GetSlotIcon(HeroItemSlotType slotType) => Catalogue.HeroItemsV2.Find(slotType, static (item, slot) => item.ItemSlotType == slot)!.ItemSprite;

    /// <summary>Null if no copy of the item is held.</summary>
    public static ItemQualityPair? GetBestPair(HeroItemV2 item) =>
        SavedItemsV2.GetHighestUnlockedRarityQuality(item.ItemKey) is var quality and not RarityQuality.Unidentified ? new ItemQualityPair(item, quality) : null;

    /// <summary>True for a new item that deserves a dot, because it is better than the worn one.</summary>
    public static bool IsNews(ItemQualityPair pair) => ItemsV2.IsNewUnlock(pair) && ItemsV2.IsBetterThanWorn(pair);

    public static bool IsNews(HeroItemV2 item) => GetBestPair(item) is { } pair && IsNews(pair);

    /// <summary>The first, which is the most noticeable.</summary>
    public static string DescribeBonus(HeroItemSet set) => StatsDisplayConfig.Current.GetStatText(
        set.StatModifications[0].StatType, set.StatModifications[0].Value, StatDisplayType.TextOnly, useShortenedPostfix: true);

    /// <summary>What wearing the item would make of the power on the home screen, with its bonuses for everyone and those of its set.</summary>
    public static float GetPowerGain(ItemQualityPair pair) => PowerGain.Calculate(StatSourceFlag.HeroItemV2, ItemSets.GetStatChanges(pair));

    /// <summary>Empty for an item that is no better than the worn one.</summary>
    public static string DescribeWearing(ItemQualityPair pair) =>
        GetPowerGain(pair) is >= PowerGain.Noticeable and var gain ? $"{DescribeWorth(pair, gain)}   {DescribeSetLoss(pair)}".TrimEnd() : "";

    /// <summary>Empty unless wearing the item would end the bonus of a set, which its gain of power takes into account.</summary>
    public static string DescribeSetLoss(ItemQualityPair pair) =>
        ItemSets.WouldBreakActiveSet(pair) && ItemSets.TryGetActiveItemSet(out var set) ? DescribeEnd(set) : "";

    public static string DescribeEnd(HeroItemSet set) => $"{set.Name} set ends";

    /// <summary>What spare pieces have just added through the worn ones in their slots. Empty if they are all better than those.</summary>
    public static string DescribeSpareGear(List<ItemQualityPair> pieces) =>
        DescribeSpareGear(pieces.ConvertAll(GetSpareBonus).OfType<StatModification>());

    /// <summary>Only the power: a bonus of some hundred percent for the hero alone may raise it by a few.</summary>
    public static string DescribeSpareGear(IEnumerable<StatModification> bonuses) =>
        PowerGain.DescribeRise(PowerGain.CalculateOwned(StatSourceFlag.HeroItemV2, bonuses)) is { Length: > 0 } gain ? $"From spare gear: {gain}" : "";

    /// <param name="merged">The result of the merge.</param>
    /// <param name="powerGain">What the merge has added to the power, if the hero wears the item.</param>
    public static string DescribeMerge(ItemQualityPair merged, float powerGain) =>
        DescribeWorth(merged, MathF.Max(powerGain, GetPowerGain(merged)));

    /// <summary>Merges everything that can be merged, and presents the results.</summary>
    /// <param name="group">Where the copies start on the screen, if only they are merged.</param>
    public static void MergeAll(ItemMergeGroupView? group = null)
    {
        float power = CrowdPower.Calculate();
        var merged = ItemsV2.MergeAllItems();
        if (merged.Count > 0 && merged.TrueForAll(pair => pair.Item == merged[0].Item))
        {
            UIManager.Instance.GetDialog<MergeItemAnimationDialog>().Init(merged[^1], PowerGain.Since(power), group);
        }
        else if (merged.Count > 0)
        {
            UIManager.Instance.GetDialog<MergeAllItemsAnimationDialog>().Init(merged, PowerGain.Since(power));
        }
    }

    /// <summary>Null if the shop can't be opened.</summary>
    public static ShopPanel? GoToShop()
    {
        var navigation = UIManager.Instance.Navigation;
        navigation.SlideTo(NavigationState.Shop);
        return navigation.ActivePanel as ShopPanel;
    }

    private static string DescribeWorth(ItemQualityPair pair, float gain) => PowerGain.DescribeBonus(pair.Item.BaseStatType, pair.BaseStatValue, gain);

    private static StatModification? GetSpareBonus(ItemQualityPair piece) =>
        SavedItemsV2.GetEquipped(piece.Item.ItemSlotType) is { } worn && ItemsV2.SpareGear.GetLastBonus(worn, piece.Quality) is > 0 and var bonus
            ? StatModification.CreateStatModification(worn.Item.BaseStatType, bonus)
            : null;
}
