/*
 * Collects the state that talent events report, such as the second queue's status, ticket
 * balances, talent place and level, and hands it to the event methods on OmbreluxLogger. Each
 * value is read when the event method is called, so the place of that call decides what is
 * reported. TalentManager, for instance, calls UpgradeStarted after the step that takes the price.
 */
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Mine;
using Game.Offers;

namespace Game.Progression;

/// <summary>Fills in the values that the talent events share.</summary>
public static class TalentAnalytics
{
    private static OmbreluxLogger Logger => OmbreluxLogger.Current;

    private static string SecondQueue =>
        TalentSystemPersistentData.Current.ResearchSystemData.IsSecondResearchQueueActive.ToString();

    /// <summary>
    /// The cast drops a fraction of the balance, because the event key is an int.
    /// </summary>
    private static int Coal => (int)CurrencyType.TalentTicket1.Balance();

    private static int Rubies => (int)CurrencyType.TalentTicket2.Balance();

    private static int MineDepth => MineManager.Instance.IsActive ? MineManager.GetMineMeter() : 0;

    /// <summary>
    /// Counts as 0 while no saved product has the configured id.
    /// </summary>
    private static int QueuePurchases =>
        ProductRepositoryData.Current.ProductSaveDatas.Find(static product => product.id == TalentSystemConfig.Current.SecondResearchQueueProductId)?.purchasedCount ?? 0;

    public static void TabTapped() => Logger.TalentsTabTapped(SecondQueue, Coal, Rubies);

    public static void Clicked(SerializableGuid key) => Logger.TalentClicked(SecondQueue, Index(key), Level(key), Coal, Rubies);

    public static void UpgradeTapped(SerializableGuid key) => Logger.TalentUpgradeTapped(SecondQueue, Index(key), Level(key));

    public static void UpgradeStarted(SerializableGuid key) => Logger.TalentUpgradeStarted(SecondQueue, Index(key), Level(key), Coal, Rubies);

    public static void UpgradeCompleted(SerializableGuid key, int seconds) => Logger.TalentUpgradeCompleted(SecondQueue, Index(key), Level(key), seconds);

    public static void SpeedUpTicket(SerializableGuid key, int tickets) => Logger.TalentSpeedUpTicket(SecondQueue, Index(key), Level(key), tickets);

    public static void SpeedUpDiamond(SerializableGuid key, int diamonds)
    {
        Logger.TalentSpeedUpDiamond(SecondQueue, Index(key), Level(key), diamonds);
        // Sent in addition, so that the diamonds also count under the general spending event.
        Logger.DiamondSpent("talent_speed_up", diamonds);
    }

    public static void SecondQueueActivated(DateTime start, DateTime end) =>
        Logger.SecondQueueActivated($"{start}", $"{end}", MineDepth, Coal, Rubies, QueuePurchases);

    /// <summary>
    /// Hands over the dates unformatted, because the event method must first compare the start with
    /// DateTime.MinValue.
    /// </summary>
    public static void SecondQueueDeactivated(DateTime start, DateTime end) =>
        Logger.SecondQueueDeactivated(start, end, MineDepth, Coal, Rubies, QueuePurchases);

    private static string Index(SerializableGuid key) => TalentSystemConfig.Current.GetTalentChunkIndex(key);

    /// <summary>
    /// Reports 0 for a key without a Talent, which is the case for each key while the feature is
    /// off.
    /// </summary>
    private static int Level(SerializableGuid key) => TalentManager.Instance.GetTalent(key)?.Level ?? 0;
}
