using Game.Data;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

internal static class ChampionGain
{
    /// <summary>The champions with the damage bonus that each gets from the others of its group.</summary>
    public static List<(Champion Champion, float TeamDamage)> GetLineup(IEnumerable<ChampionType> types)
    {
        var champions = types.Select(static type => Config.TryGetChampion(type, out var champion) ? champion : null).OfType<Champion>().ToList();
        return champions.ConvertAll(champion => (champion, GetTeamDamage(champions.Count(other => other.ChampionGroup == champion.ChampionGroup))));
    }

    private static float GetTeamDamage(int count) => Config.TryGetChampionGroupStatData(count, out var tier)
        ? tier.StatModifications.Find(static bonus => bonus.StatType == StatType.ChampionDamageMultiplier)?.Value ?? 0
        : 0;
}
