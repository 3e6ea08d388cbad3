/*
 * Plain mutable flags with no logic of their own; all are false in a new instance, so one that was
 * never set reads as not done.
 */
namespace Game.Tutorials;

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
}
