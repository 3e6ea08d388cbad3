using Game.Data;
using Game.Integration;

namespace Game.Champions;

internal sealed class ChampionState : IPlayerState
{
    public Dictionary<string, Func<EventValue>> Values => new()
    {
        ["champion_type"] = static () => InSlot(0),
        ["champion_2_type"] = static () => InSlot(1),
        ["champion_3_type"] = static () => InSlot(2),
        ["champion_count"] = static () => Champions.ActiveChampions.Count,
        ["champion_unlock_token"] = static () => GetAmount(CurrencyType.ChampionUnlockToken),
        ["champion_upgrade_token"] = static () => GetAmount(CurrencyType.ChampionUpgradeToken),
    };

    private static ChampionsPersistentData Champions => ChampionsPersistentData.Current;

    private static string InSlot(int slot) => Champions.ActiveChampions.GetValueOrDefault(slot).ToString();

    /// <summary>Midpoints are rounded to the even number.</summary>
    private static float GetAmount(CurrencyType type) =>
        MathF.Round(PlayerData.Current.ChampionCurrencies.GetValueOrDefault(type));
}
