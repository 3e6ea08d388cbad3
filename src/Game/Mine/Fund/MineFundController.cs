/*
 * Connects the shared fund logic of FundController to the mine. Progress comes from the depth,
 * records are read from and added to the mine fund save section, and the Report overrides forward
 * what happened to analytics with the ticket balances held at that moment.
 */
using Game.Data;
using Game.Integration;
using Game.Offers;

namespace Game.Mine;

/// <summary>The fund track that follows the mine's depth.</summary>
public sealed class MineFundController() : FundController(MineFundConfig.Current)
{
    public override RewardSource RewardSource => RewardSource.MineFund;

    /// <summary>
    /// The top row index plus the 8 visible rows, so an unscrolled mine already counts as 8 metres.
    /// </summary>
    public override int Progress => MineManager.GetMineMeter();

    private static Dictionary<int, MineFundProgressPersistentData> Records => MineFundPersistentData.Current.ProgressData;

    private static int Coal => MineUtils.Held(CurrencyType.TalentTicket1);

    private static int Rubies => MineUtils.Held(CurrencyType.TalentTicket2);

    public void ReportClick() => OmbreluxLogger.Current.MineFundClick(Coal, Rubies);

    protected override IFundProgress? FindRecord(int fundIndex) => Records.GetValueOrDefault(fundIndex);

    /// <summary>
    /// The assignment also yields the new record. It would replace a record already stored under
    /// this index, together with its claims.
    /// </summary>
    protected override IFundProgress AddRecord(int fundIndex) => Records[fundIndex] = new();

    protected override void ReportActivated(int fundIndex) => OmbreluxLogger.Current.MineFundActivated($"{fundIndex}", Coal, Rubies);

    protected override void ReportStepUnlocked(int fundIndex, int stepIndex) => OmbreluxLogger.Current.MineFundStepUnlocked($"{fundIndex}", stepIndex, Coal, Rubies);

    protected override void ReportRewardClaimed(int fundIndex, int stepIndex, bool isPremiumReward, RewardType rewardType) =>
        OmbreluxLogger.Current.MineFundRewardClaimed($"{fundIndex}", rewardType.ToString(), stepIndex, Coal, Rubies);

    protected override void ReportPremiumActivated(int fundIndex, int unlockedStepCount) =>
        OmbreluxLogger.Current.MineFundPremiumActivated($"{fundIndex}", unlockedStepCount, Coal, Rubies);
}
