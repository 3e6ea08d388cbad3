using Game.App;

namespace Game.Tools;

internal sealed class ProgressionGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("cards", game.CardData.CardSavedDatas.Sum(static card => card.Level * Ledger.LevelWeight + card.CollectedCount)),
        ("abilities", game.AbilityData.AbilityDatas.Sum(static ability => ability.Level + (int)ability.Status)),
        ("talents", game.TalentsData.TalentPersistentDatas.Sum(static talent => talent.TalentLevel) + game.TalentsData.ResearchSystemData.CurrentResearches.Count),
        ("research speed", -game.TalentsData.ResearchSystemData.CurrentResearches.Sum(static research => (double)(research.EndTime.Ticks / TimeSpan.TicksPerSecond))),
    ];
}
