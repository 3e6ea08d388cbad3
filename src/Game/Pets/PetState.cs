/*
 * Supplies the player's pet values to analytics by name. Each entry is a function, so the value is
 * read when it is asked for and not when the dictionary is built.
 */
using Game.Data;
using Game.Integration;

namespace Game.Pets;

internal sealed class PetState : IPlayerState
{
    public Dictionary<string, Func<EventValue>> Values => new()
    {
        ["pet_count"] = static () => Pets.ActivePets.Count,
        ["food"] = static () => GetAmount(CurrencyType.PetFood),
        ["egg"] = static () => GetAmount(CurrencyType.PetEgg),
        ["build_token"] = static () => GetAmount(CurrencyType.PetBuildToken),
        ["pet_monthly_card_activated"] = static () => Pets.IsPetMonthlyCardActive ? "true" : "false",
    };

    private static PetsPersistentData Pets => PetsPersistentData.Current;

    /// <summary>
    /// A currency the player has no entry for counts as 0.
    /// </summary>
    private static float GetAmount(CurrencyType type) => PlayerData.Current.PetCurrencies.GetValueOrDefault(type);
}
