using Game.Data;

namespace Game.Tutorials;

public static class TutorialUtils
{
    /// <summary>The screen whose unlock point makes the tutorial due.</summary>
    public static NavigationState AsNavigationState(this TutorialType tutorialType) => tutorialType switch
    {
        TutorialType.Cards or TutorialType.Ability => NavigationState.Cards,
        TutorialType.Battle => NavigationState.Battle,
        TutorialType.Dungeon => NavigationState.Dungeon,
        TutorialType.Hero or TutorialType.HeroWithInventory => NavigationState.Hero,
        TutorialType.Champion => NavigationState.Champions,
        TutorialType.TimelinePass => NavigationState.TimelinePass,
        TutorialType.Tower => NavigationState.Tower,
        TutorialType.Pets or TutorialType.PetBuild or TutorialType.PetsV1Compensation => NavigationState.Pets,
        TutorialType.Mine => NavigationState.Mine,
        TutorialType.PlayerProfile => NavigationState.PlayerProfile,
        _ => throw new ArgumentOutOfRangeException(nameof(tutorialType), tutorialType, null),
    };
}
