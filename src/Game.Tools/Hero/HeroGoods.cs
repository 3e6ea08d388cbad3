/*
 * Totals a save's hero items as two values: levels weighted by Ledger.LevelWeight plus collected
 * counts, and collected counts over all qualities.
 */
using Game.App;

namespace Game.Tools;

internal sealed class HeroGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("levelled items", game.HeroesData.ItemInventory.Sum(static item => item.Level * Ledger.LevelWeight + item.CollectedCount)),
        ("rarity items", game.HeroesV2Data.ItemInventory.Sum(static item => item.ItemQualityDictionary.Values.Sum(static quality => quality.CollectedCount))),
    ];
}
