using Engine;
using Game.Core;
using Game.Hero;

namespace Game.Pets;

/// <summary>Entry point of the pets feature.</summary>
public sealed class PetsManager : Singleton<PetsManager>
{
    public PetsConfig Config { get; } = new();

    /// <inheritdoc cref="HeroManager.WarriorLevelToGetExtraDamageFromActiveEra"/>
    public int BaseStatsWarriorLevelFromActiveEra => Config.BaseStatsWarriorLevelFromActiveEra;

    /// <summary>Multiplies the pet shop's ad rewards while the monthly card is active.</summary>
    public float MonthlyCardPetsRwRewardMultiplier => 2;

    /// <summary>Completes when the equipped pets' models are loaded.</summary>
    public IEnumerator<Wait> Init()
    {
        yield break;
    }
}
