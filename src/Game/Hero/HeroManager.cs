namespace Game;

/// <summary>The hero who runs in the crowd, and his equipment.</summary>
public sealed class HeroManager : Singleton<HeroManager>
{
    /// <summary>What his equipment adds: base, crowd, sets, merged items, in the order in which it is asked.</summary>
    public IReadOnlyList<BaseStatsController> StatsControllers => [];

    /// <summary>He stays away until his equipment exists.</summary>
    public bool IsHeroUnlocked => false;

    public void Init() { }
}
