using Game.Data;

namespace Game.Tutorials;

public static class TutorialUtils
{
    /// <summary>The screen whose unlock point makes each tutorial due. Tutorials that unlock at the same point start in this order.</summary>
    private static readonly (TutorialType Tutorial, NavigationState Screen)[] _tutorials =
    [
        (TutorialType.PlayerProfile, NavigationState.PlayerProfile),
        (TutorialType.Hero, NavigationState.Hero),
        (TutorialType.HeroWithInventory, NavigationState.Hero),
        (TutorialType.TimelinePass, NavigationState.TimelinePass),
        (TutorialType.Tower, NavigationState.Tower),
        (TutorialType.Mine, NavigationState.Mine),
        (TutorialType.Champion, NavigationState.Champions),
        (TutorialType.PetsV1Compensation, NavigationState.Pets),
        (TutorialType.Pets, NavigationState.Pets),
        (TutorialType.PetBuild, NavigationState.Pets),
        (TutorialType.Cards, NavigationState.Cards),
        (TutorialType.Ability, NavigationState.Cards),
        (TutorialType.Battle, NavigationState.Battle),
        (TutorialType.Dungeon, NavigationState.Dungeon),
    ];

    /// <summary>The screen whose unlock point makes the tutorial due.</summary>
    public static NavigationState AsNavigationState(this TutorialType tutorialType) => _tutorials[GetOrder(tutorialType)].Screen;

    /// <exception cref="ArgumentOutOfRangeException">The tutorial isn't listed here.</exception>
    internal static int GetOrder(this TutorialType tutorialType)
    {
        int order = Array.FindIndex(_tutorials, entry => entry.Tutorial == tutorialType);
        return order >= 0 ? order : throw new ArgumentOutOfRangeException(nameof(tutorialType), tutorialType, $"{nameof(TutorialUtils)} doesn't list this tutorial.");
    }
}
