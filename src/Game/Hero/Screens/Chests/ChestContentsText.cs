using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>How rare the gear in a chest is: what the first chests are certain to hold, and later the odds.</summary>
public sealed class ChestContentsText(ChestData chest) : Kit.Text(size: 32)
{
    private int _shownOpenings = -1;
    private RaritySet? _shownOdds;

    /// <summary>0 for levelled items, whose chests are always left to chance.</summary>
    private int Openings => HeroManager.Instance.UseItemSets ? HeroManager.Instance.ChestV2Controller.GetBoughtChestCount(chest) : 0;

    /// <summary>Call when the screen opens: the odds change once, with the hero's gear.</summary>
    public void Refresh()
    {
        bool usesItemSets = HeroManager.Instance.UseItemSets;
        var odds = usesItemSets ? chest.CurrentRaritySet : chest.RaritySet;
        if (_shownOpenings != Openings || _shownOdds != odds)
        {
            (_shownOpenings, _shownOdds) = (Openings, odds);
            List<RarityQuality> certain = usesItemSets ? [.. HeroItemConfig.Current.GetCertainQualities(chest, Openings)] : [];
            Text = certain.Count > 0 ? DescribeNext(certain) : DescribeOdds(odds);
        }
    }

    protected override void Update()
    {
        base.Update();
        if (_shownOpenings != Openings)
        {
            Refresh();
        }
    }

    /// <summary>The next one by itself, because the chests come in a fixed order: a sum alone would let the player hope for its best.</summary>
    private static string DescribeNext(List<RarityQuality> qualities)
    {
        var rarities = RarityVisualsConfig.Current.Rarities;
        var later = rarities
            .Select(rarity => (Name: GetColoredName(rarity), Count: qualities.Skip(1).Count(quality => quality == rarity.Quality)))
            .Where(static rarity => rarity.Count > 0)
            .Select(static rarity => $"{rarity.Count} {rarity.Name}");
        return $"Next chest: {GetColoredName(rarities.First(rarity => rarity.Quality == qualities[0]))}\n"
            + (qualities.Count > 1 ? $"Later: {string.Join("   ", later)}" : "");
    }

    private static string DescribeOdds(RaritySet set)
    {
        float total = set.WeightedRarities.Sum(static entry => entry.Weight);
        var odds = set.WeightedRarities.Select(entry => $"{GetColoredName(entry.Rarity)} {entry.Weight / total * 100:0}%");
        return string.Join("\n", odds.Chunk(2).Select(static line => string.Join("   ", line)));
    }

    private static string GetColoredName(Rarity rarity) => rarity.Name.Color(Color.Lerp(rarity.Color, Color.White, 0.45f));
}
