using Game.Player;

namespace Game.Pets;

public static class PetCrowdExtensions
{
    extension(CrowdController crowd)
    {
        public IReadOnlyList<Pet> Pets => [.. crowd.Companions.OfType<Pet>()];
    }

    extension(CrowdStatsController stats)
    {
        public float GetPetDamageForEra() => stats.GetCompanionDamageForEra(PetsManager.Instance.Config.BaseStatsWarriorLevelFromActiveEra);
    }
}
