namespace Game.Data;

/// <summary>Saved progress in the main game and the side modes.</summary>
public sealed class LevelData : SaveableData
{
    /// <summary>Content repeats past its end, so these are the limits of a lifetime of play, not of the tables.</summary>
    private const int MaxIndex = 1_000_000, MaxTimelineIndex = 10_000;

    /// <summary>Zero-based index within the era.</summary>
    [ValidRange(0, MaxIndex)] public int currentLevelIndex;

    /// <summary>The 1-based level number shown to the player.</summary>
    public int displayLevelIndex = 1;

    /// <summary>Earned, but not yet paid: the results of the run do that.</summary>
    [OmitDefault]
    public float UnclaimedCoins, UnclaimedDiamonds;

    /// <inheritdoc cref="UnclaimedCoins"/>
    [OmitDefault]
    public CompletedStage UnclaimedStage;

    /// <summary>The rewards of a won battle, dungeon or tower level until they are claimed.</summary>
    [OmitDefault]
    public List<CurrencyModification>? UnclaimedChallengeRewards;

    /// <summary>1-based index across all eras.</summary>
    [ValidRange(1)] public int globalLevelIndex = 1;
    [ValidRange(0, MaxTimelineIndex)] public int timelineIndex;
    [ValidRange(0, MaxIndex)] public int eraIndex;
    [ValidRange(0, MaxIndex)] public int BattleIndex;
    [ValidRange(0, MaxIndex)] public int BattleLevelIndex;
    [ValidRange(0, MaxIndex)] public int DungeonIndex;
    [ValidRange(0, MaxIndex)] public int DungeonLevelIndex;
    [ValidRange(0, MaxIndex)] public int TowerFloorIndex;

    /// <summary>The setter also updates <see cref="displayLevelIndex"/>. This property is serialized too.</summary>
    public int CurrentLevelIndex
    {
        get => currentLevelIndex;
        set
        {
            currentLevelIndex = value;
            displayLevelIndex = value + 1;
        }
    }

    public static LevelData Current => DataManager.Instance.GetSaveableData<LevelData>();

    public override string DataKey => "LevelData";

    public override void Repair(RepairLog log) =>
        log.Clamp(ref displayLevelIndex, currentLevelIndex + 1, currentLevelIndex + 1, nameof(displayLevelIndex));

    /// <summary>Timeline and era are 1-based, matching unlock requirements.</summary>
    public TimeLineEraPair GetDisplayedTimelineEraPair() => new(timelineIndex + 1, eraIndex + 1, 1);

    public TimeLineEraPair GetDisplayedTimelineEraPairWithLevel() => new(timelineIndex + 1, eraIndex + 1, currentLevelIndex + 1);

    /// <summary>True once the player is beyond a point, whose parts are 1-based.</summary>
    public bool IsPast(TimeLineEraPair point) =>
        (timelineIndex + 1, eraIndex + 1, currentLevelIndex + 1).CompareTo((point.Timeline, point.Era, point.Level)) > 0;

    public bool IsTutorialLevel() => globalLevelIndex == 1 && timelineIndex == 0 && eraIndex == 0;

    public void UpdateOnBattleLevelComplete() => BattleLevelIndex++;

    public void UpdateOnBattleComplete()
    {
        BattleIndex++;
        BattleLevelIndex = 0;
    }

    public void UpdateOnDungeonLevelComplete() => DungeonLevelIndex++;

    public void UpdateOnDungeonComplete()
    {
        DungeonIndex++;
        DungeonLevelIndex = 0;
    }

    public void IncreaseTowerFloorLevel() => TowerFloorIndex++;
}
