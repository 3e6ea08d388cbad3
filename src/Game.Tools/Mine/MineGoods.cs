using Game.App;

namespace Game.Tools;

internal sealed class MineGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("mine", game.MineSystemPersistentData.TopRowIndex * Ledger.LevelWeight - game.MineSystemPersistentData.MineGridData.MineCellDatas.Sum(static cell => cell.Health)),
        ("blasts", game.MineSystemPersistentData.TotalDrillSpentCount + game.MineSystemPersistentData.TotalDynamiteSpentCount), // a booster may hit nothing
    ];
}
