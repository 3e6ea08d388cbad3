namespace Game;

/// <summary>The hero who runs in the crowd, and his equipment.</summary>
public sealed class HeroManager : Singleton<HeroManager>
{
    /// <summary>He stays away until his equipment exists.</summary>
    public bool IsHeroUnlocked => false;

    public void Init() { }
}
