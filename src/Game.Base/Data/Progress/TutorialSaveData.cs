namespace Game.Data;

/// <summary>Completion flags for each tutorial.</summary>
public sealed class TutorialSaveData
{
    public bool IsBattleTutorialDone;
    public bool IsCardsTutorialDone;
    public bool IsHeroTutorialDone;
    public bool IsDungeonTutorialDone;
    public bool IsChampionTutorialDone;
    public bool IsTimelinePassTutorialDone;
    public bool IsTowerTutorialDone;
    public bool IsPetTutorialDone;
    public bool IsPetBuildTutorialDone;
    public bool IsMineTutorialDone;
    public bool IsPetsV1FeatureCompensated;
    public bool IsPlayerProfileTutorialDone;

    /// <summary>The flag of a tutorial. The two variants of a feature share one.</summary>
    public ref bool DoneFlag(TutorialType tutorialType)
    {
        switch (tutorialType)
        {
            case TutorialType.Cards or TutorialType.Ability: return ref IsCardsTutorialDone;
            case TutorialType.Battle: return ref IsBattleTutorialDone;
            case TutorialType.Dungeon: return ref IsDungeonTutorialDone;
            case TutorialType.Hero or TutorialType.HeroWithInventory: return ref IsHeroTutorialDone;
            case TutorialType.Champion: return ref IsChampionTutorialDone;
            case TutorialType.TimelinePass: return ref IsTimelinePassTutorialDone;
            case TutorialType.Tower: return ref IsTowerTutorialDone;
            case TutorialType.Pets: return ref IsPetTutorialDone;
            case TutorialType.PetBuild: return ref IsPetBuildTutorialDone;
            case TutorialType.Mine: return ref IsMineTutorialDone;
            case TutorialType.PetsV1Compensation: return ref IsPetsV1FeatureCompensated;
            case TutorialType.PlayerProfile: return ref IsPlayerProfileTutorialDone;
            default: throw new ArgumentOutOfRangeException(nameof(tutorialType), tutorialType, null);
        }
    }

    /// <summary>Sets every flag, and clears that of <paramref name="except"/>. For tests and tools.</summary>
    internal void SetAllDone(TutorialType except = TutorialType.None)
    {
        foreach (var type in Enum.GetValues<TutorialType>().Where(static type => type != TutorialType.None))
        {
            DoneFlag(type) = true;
        }

        if (except != TutorialType.None)
        {
            DoneFlag(except) = false;
        }
    }
}
