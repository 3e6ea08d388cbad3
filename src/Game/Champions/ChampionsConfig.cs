using Game.Hero;

namespace Game.Champions;

/// <summary>All champion definitions. Empty until the champion tables exist.</summary>
public sealed class ChampionsConfig
{
    public List<Champion> champions = [];

    /// <inheritdoc cref="HeroManager.WarriorLevelToGetExtraDamageFromActiveEra"/>
    public int WarriorLevelToGetExtraDamageFromActiveEra = 3;

    public bool TryGetChampion(ChampionType championType, out Champion champion)
    {
        champion = champions.Find(candidate => candidate.championType == championType)!;
        return champion != null;
    }
}
