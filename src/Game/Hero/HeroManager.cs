namespace Game;

/// <summary>The hero who runs in the crowd, and his equipment.</summary>
public sealed class HeroManager : Singleton<HeroManager>
{
    /// <summary>What his equipment adds: base, crowd, sets, merged items, in the order in which it is asked.</summary>
    public IReadOnlyList<BaseStatsController> StatsControllers => [];

    /// <summary>He stays away until his equipment exists.</summary>
    public bool IsHeroUnlocked => false;

    public ItemChestController ChestController { get; } = new();

    public ItemChestV2Controller ChestV2Controller { get; } = new();

    public void Init() { }

    /// <summary>The level whose damage in the current era the hero's own stats build on.</summary>
    public int WarriorLevelToGetExtraDamageFromActiveEra => 3;

    public void CheckHeroUnlock() { }

    /// <summary>Bring the hero into a crowd that is being built.</summary>
    public void AddHeroes(CrowdController crowd, List<HeroWarrior> heroes) { }
}
