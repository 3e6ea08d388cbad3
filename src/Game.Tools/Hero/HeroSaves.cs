using Game.Data;
using Game.Hero;

namespace Game.Tools;

/// <summary>Seeds the hero's gear for gallery pages, benchmarks and tests.</summary>
internal static class HeroSaves
{
    /// <summary>Collects and equips the six items of a theme.</summary>
    public static void Wear(string theme, RarityQuality quality = RarityQuality.Rare)
    {
        foreach (var item in HeroItemConfig.Current.HeroItemsV2.Where(item => item.Asset.EndsWith(theme, StringComparison.Ordinal)))
        {
            HeroManager.Instance.ItemV2Controller.ToggleEquipped(Collect(item, quality, 1));
        }
    }

    public static ItemQualityPair Collect(HeroItemV2 item, RarityQuality quality, int count)
    {
        var pair = new ItemQualityPair(item, quality);
        Enumerable.Repeat(pair, count).ToList().ForEach(HeroManager.Instance.ItemV2Controller.Collect);
        return pair;
    }

    /// <summary>Collects copies of all items in turn, in the five lower qualities.</summary>
    public static void CollectMany(int count)
    {
        var items = HeroItemConfig.Current.HeroItemsV2;
        for (int i = 0; i < count; i++)
        {
            HeroManager.Instance.ItemV2Controller.Collect(new ItemQualityPair(items[i % items.Count], (RarityQuality)(i % 5)));
        }
    }
}
