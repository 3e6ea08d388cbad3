/*
 * Adds hero lookups to the crowd's controllers; Heroes filters the companions into a new list on
 * every read.
 */
using Game.Player;

namespace Game.Hero;

public static class HeroCrowdExtensions
{
    extension(CrowdController crowd)
    {
        public IReadOnlyList<HeroWarrior> Heroes => [.. crowd.Companions.OfType<HeroWarrior>()];
    }

    extension(CrowdStatsController stats)
    {
        public float GetHeroDamageForEra() => stats.GetCompanionDamageForEra(HeroManager.Instance.WarriorLevelToGetExtraDamageFromActiveEra);
    }
}
