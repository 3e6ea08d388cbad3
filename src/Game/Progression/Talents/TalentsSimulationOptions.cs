/*
 * Offers debugging actions that work on the running TalentManager and the player's currencies.
 * ResearchIndex chooses the talent for the research actions, which go through the manager's usual
 * methods, so prices, prerequisites and queues still apply.
 */
using Game.Core;
using Game.Data;
using Game.Debugging;

namespace Game.Progression;

public sealed class TalentsSimulationOptions() : VaskOptions("Talents", OptionPriority.InfrequentSortPriority)
{
    public int ResearchIndex { get; set; }

    private static TalentManager Manager => TalentManager.Instance;

    /// <summary>
    /// Counts from 0 in the order of the saved records. An index outside the list throws, as does
    /// any index while the feature is off and the list is empty.
    /// </summary>
    private Talent Target => Manager.Talents[ResearchIndex];

    public void TryStartResearch() => Manager.TryStartResearch(Target);

    public void SpeedUpResearch10Seconds() => Manager.SpeedUpResearch(Target, 10);

    /// <summary>
    /// Spends the player's diamonds and does nothing if they don't suffice.
    /// </summary>
    public void CompleteResearchWithDiamond() => Manager.TryCompleteTalentResearchWithDiamond(Target);

    public void AddTicket1Currency100() => AddCurrency(CurrencyType.TalentTicket1, 100, CurrencyActionSource.None);

    public void AddTicket2Currency100() => AddCurrency(CurrencyType.TalentTicket2, 100, CurrencyActionSource.None);

    public void Add100SpeedUpTicket() => AddCurrency(CurrencyType.ResearchSkipTicket, 100, CurrencyActionSource.None);

    public void ResetSpeedUpAndTalentTicket() => ResetCurrencies(CurrencyType.TalentTicket1, CurrencyType.TalentTicket2, CurrencyType.ResearchSkipTicket);

    public void LogAllActiveTalents() => Manager.Talents.FindAll(static talent => talent.IsActive).ForEach(
        static talent => VaskLogger.Log($"{talent.Config.TalentName}\nLevel: {talent.Level}\n", LogCategoryType.Talents));
}
