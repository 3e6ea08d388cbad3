using Engine;

namespace Game;

/// <summary>The pets that follow the crowd.</summary>
public sealed class PetsManager : Singleton<PetsManager>
{
    public PetsConfig Config { get; } = new();

    /// <inheritdoc cref="HeroManager.WarriorLevelToGetExtraDamageFromActiveEra"/>
    public int BaseStatsWarriorLevelFromActiveEra => Config.BaseStatsWarriorLevelFromActiveEra;

    /// <summary>What the pet shop's videos pay while the monthly card runs, times the usual.</summary>
    public float MonthlyCardPetsRwRewardMultiplier => 2;

    /// <summary>Bring the equipped pets into a crowd.</summary>
    public void AddPets(CrowdController crowd, List<Pet> pets) { }

    /// <summary>Wait until the models of the equipped pets are there.</summary>
    public IEnumerator<Wait> Init()
    {
        yield break;
    }
}
