/*
 * Expresses pass progress as one number, in which a level weighs Ledger.LevelWeight experience
 * points.
 */
using Game.App;

namespace Game.Tools;

internal sealed class PassGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("pass", game.TimelinePassData.Level * Ledger.LevelWeight + game.TimelinePassData.Experience),
    ];
}
