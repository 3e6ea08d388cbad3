using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>What another lineup makes of the power: 0.1 for a tenth more.</summary>
internal static class ChampionGain
{
    /// <summary>The gain of a champion who takes the place of another.</summary>
    public static float OfSwap(ChampionType newcomer, ChampionType replaced) =>
        OfLineup(Save.GetActiveChampions().Select(active => active.Type == replaced ? newcomer : active.Type));

    /// <summary>The gain in the best place for a champion who isn't in the lineup.</summary>
    public static float InBestPlace(ChampionType newcomer)
    {
        var active = Save.GetActiveChampions();
        return Save.TryGetEmptySlot(out _)
            ? OfLineup(active.Select(static champion => champion.Type).Append(newcomer))
            : active.Select(champion => OfSwap(newcomer, champion.Type)).DefaultIfEmpty().Max();
    }

    /// <summary>The champions with the damage bonus that each gets from the others of its group.</summary>
    public static List<(Champion Champion, float TeamDamage)> GetLineup(IEnumerable<ChampionType> types)
    {
        var champions = types.Select(static type => Config.TryGetChampion(type, out var champion) ? champion : null).OfType<Champion>().ToList();
        return champions.ConvertAll(champion => (champion, GetTeamDamage(champions.Count(other => other.ChampionGroup == champion.ChampionGroup))));
    }

    /// <returns>0 while the crowd has no champion to compare with.</returns>
    private static float OfLineup(IEnumerable<ChampionType> types)
    {
        if (GameManager.Instance.PlayerManager?.GetCrowdController().GetChampions() is not [var warrior, ..])
        {
            return 0;
        }

        float now = Compare(Save.GetActiveChampions().Select(static active => active.Type));
        return PowerGain.Calculate(new CrowdGrowth(Training: (warrior, 1 + Compare(types) - now)));

        float Compare(IEnumerable<ChampionType> lineup) => GetLineup(lineup).Sum(member =>
            warrior.CompareWith(member.Champion, Math.Max(1, Save.GetChampionLevel(member.Champion.ChampionType)), member.TeamDamage));
    }

    private static float GetTeamDamage(int count) => Config.TryGetChampionGroupStatData(count, out var tier)
        ? tier.StatModifications.Find(static bonus => bonus.StatType == StatType.ChampionDamageMultiplier)?.Value ?? 0
        : 0;
}
