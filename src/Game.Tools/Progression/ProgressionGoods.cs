using Engine;
using Game.App;
using Game.Progression;

namespace Game.Tools;

internal sealed class ProgressionGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game)
    {
        var researches = game.TalentsData.ResearchSystemData.CurrentResearches;
        return
        [
            ("cards", game.CardData.CardSavedDatas.Sum(static card => card.Level * Ledger.LevelWeight + card.CollectedCount)),
            ("abilities", game.AbilityData.AbilityDatas.Sum(static ability => ability.Level + (int)ability.Status)),
            ("talents", game.TalentsData.TalentPersistentDatas.Sum(static talent => talent.TalentLevel) + researches.Count + researches.Count(IsDue)),
            ("research speed", -researches.Sum(static research => (double)(research.EndTime.Ticks / TimeSpan.TicksPerSecond))),
        ];
    }

    /// <summary>Its level follows soon, perhaps in the frame of a payment for something else.</summary>
    private static bool IsDue(ResearchPersistentData research) => research.Status == ResearchStatus.Active && research.EndTime <= Time.UtcNow;
}
