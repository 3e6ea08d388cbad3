using Game.Data;
using Game.Mine;
using Game.Offers;

namespace Game.Tools;

internal sealed class MineContentRules : IContentRules
{
    public IEnumerable<string> Check()
    {
        var products = IAPProductContainer.LoadCatalogue().Products.Select(static product => product.id).ToHashSet();
        return CheckMine(MineSystemConfiguration.Current, products).Select(static problem => "tables/mine/mine.json: " + problem)
            .Concat(FundRules.Check(MineFundConfig.Current, products).Select(static problem => "tables/mine/fund.json: " + problem));
    }

    private static IEnumerable<string> CheckMine(MineSystemConfiguration mine, HashSet<string> products)
    {
        foreach (string id in mine.PickaxeOffers.Concat(mine.MinePacks).Except(products))
        {
            yield return $"PickaxeOffers or MinePacks names the unknown product {id}.";
        }

        if (mine.ChestRewardConfigs.Count == 0
            || mine.ChestRewardConfigs.SelectMany(static chest => chest.ChestRewards).Any(static reward => reward.RewardType.AsCurrencyType() == CurrencyType.None))
        {
            yield return "ChestRewardConfigs needs at least one chest, and currencies only.";
        }

        if (mine.BoardMatrix.Find(row => row.Length != MineGrid.Columns || !row.All(mine.Legend.ContainsKey)) is { } broken)
        {
            yield return $"BoardMatrix: the row \"{broken}\" is not {MineGrid.Columns} characters of the Legend.";
            yield break;
        }

        if (!mine.BoardMatrix.Exists(row => row.All(cell => mine.Legend[cell].CellType == CellType.Brick)))
        {
            yield return "BoardMatrix needs a row of bricks only, or the board could scroll forever.";
        }

        int CountChests(string row) => row.Index().Count(cell => IsChest(cell.Item) && (cell.Index == 0 || !IsChest(row[cell.Index - 1])));
        bool IsChest(char cell) => mine.Legend[cell].CellType == CellType.ChestReward;
        if (mine.BoardMatrix.Find(row => CountChests(row) > 1) is { } crowded)
        {
            yield return $"BoardMatrix: the row \"{crowded}\" has several chests, but a claim is remembered by row.";
        }
    }
}
