using Game.App;

namespace Game.Tools;

internal sealed class ChampionGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("champions", game.ChampionsData.ChampionPersistentDatas.Sum(static champion => champion.IsUnlocked ? champion.Level : 0)),
        ("champion slots", game.ChampionsData.SlotStates.Count(static slot => slot.Value)),
    ];
}
