using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Player;
using Game.Progression;

namespace Game.Debugging;

/// <summary>Logs events from the main buses. The bindings are never deregistered.</summary>
public sealed class EventDebugger
{
    public EventDebugger()
    {
        Subscribe<HeroEventContext>(DebugHeroEventContext);
        Subscribe<KillEventContext>(DebugKillEventContext);
        Subscribe<CardEventContext>(DebugCardEventContext);
        Subscribe<CurrencyEventContext>(DebugCurrencyEventContext);
        Subscribe<LevelCompleteEventContext>(DebugLevelCompleteEventContext);
        Subscribe<IdleUpgradeEventContext>(DebugIdleUpgradeEventContext);
        Subscribe<TimeMachineEventContext>(DebugTimeMachineEventContext);
    }

    private static void Subscribe<T>(Func<T, string> describe)
        where T : IEvent =>
        EventBusManager.Listen<T>(context => VaskLogger.Log(typeof(T).Name + describe(context), LogCategoryType.EventBus));

    private static string DebugKillEventContext(KillEventContext context) => $" \n {context}";

    private static string DebugHeroEventContext(HeroEventContext context) =>
        $" \n Game Mode: {context.GameMode} \n Hero Chest Operation: {context.HeroChestOperation}" +
        $" \n Hero Item Operation: {context.HeroItemOperation} \n Hero Item V2 Operation: {context.HeroItemV2Operation}";

    private static string DebugCardEventContext(CardEventContext context) =>
        $" \n Game Mode: {context.GameMode} \n Card Operation: {context.CardOperation}";

    private static string DebugIdleUpgradeEventContext(IdleUpgradeEventContext context) =>
        $" \n Game Mode: {context.GameMode} \n Upgrade Type: {context.UpgradeType} \n Upgraded Value: {context.Value}";

    private static string DebugCurrencyEventContext(CurrencyEventContext context) =>
        $" \n Game Mode: {context.GameMode} \n Currency Action: {context.CurrencyAction} \n Currency Operation Data: {context.CurrencyOperationData}";

    private static string DebugLevelCompleteEventContext(LevelCompleteEventContext context)
    {
        var progress = context.LevelData;
        return $" -> Game Mode: {context.GameMode}, Global Level: {progress.globalLevelIndex}, Current Level: {progress.currentLevelIndex}" +
            $" Era: {progress.eraIndex}, Timeline: {progress.timelineIndex}, Battle Index: {progress.BattleIndex}, Dungeon Index: {progress.DungeonIndex}";
    }

    private static string DebugTimeMachineEventContext(TimeMachineEventContext context) =>
        $" -> Game Mode: {context.GameMode}, Operation: {context.TimeMachineOperation}, Value: {context.Value}";
}
