using Game.Player;

namespace Game.Champions;

public static class ChampionCrowdExtensions
{
    extension(CrowdController crowd)
    {
        public IReadOnlyList<ChampionWarrior> GetChampions() => [.. crowd.Companions.OfType<ChampionWarrior>()];
    }

    extension(CrowdStatsController stats)
    {
        public float GetChampionDamageForEra() => stats.GetCompanionDamageForEra(ChampionsManager.Instance.WarriorLevelToGetExtraDamageFromActiveEra);

        public float GetChampionHealthForEra() => stats.GetHealth(ChampionsManager.Instance.WarriorLevelToGetExtraDamageFromActiveEra);
    }
}
