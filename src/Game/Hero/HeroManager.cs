using Game.Core;
using Game.Player;

namespace Game.Hero;

/// <summary>Entry point of the hero feature.</summary>
public sealed class HeroManager : Singleton<HeroManager>
{
    /// <summary>Equipment stat sources in query order: base, crowd, sets, merged items.</summary>
    public IReadOnlyList<BaseStatsController> StatsControllers => [];

    /// <summary>Always false until hero equipment is implemented.</summary>
    public bool IsHeroUnlocked => false;

    public ItemChestController ChestController { get; } = new();

    public ItemChestV2Controller ChestV2Controller { get; } = new();

    public void Init() { }

    /// <summary>The warrior level of the current era whose damage is used as the base damage.</summary>
    public int WarriorLevelToGetExtraDamageFromActiveEra => 3;

    public void CheckHeroUnlock() { }

    /// <summary>Spawns the hero with <see cref="CrowdController.AddHero"/>.</summary>
    public void AddHeroes(CrowdController crowd) { }
}
