using Game.Core;

namespace Game.Hero;

/// <summary>The hero's log, analytics and bus events.</summary>
internal static class HeroReports
{
    public static void Log(string message) => VaskLogger.Log(message, LogCategoryType.Hero);

    public static void Raise(HeroChestOperation chest = default, HeroItemOperation item = default, HeroItemV2Operation itemV2 = default) =>
        EventBusManager.Raise(new HeroEventContext(GameMode.Any, chest, item, itemV2));
}
