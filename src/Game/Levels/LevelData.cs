using Game.Data;

namespace Game.Levels;

/// <summary>Saved progress in the main game and the side modes.</summary>
public sealed class LevelData : SaveableData
{
    /// <summary>Zero-based index within the era.</summary>
    public int currentLevelIndex;

    /// <summary>The 1-based level number shown to the player.</summary>
    public int displayLevelIndex = 1;

    /// <summary>1-based index across all eras.</summary>
    public int globalLevelIndex = 1;
    public int timelineIndex;
    public int eraIndex;
    public int BattleIndex;
    public int BattleLevelIndex;
    public int DungeonIndex;
    public int DungeonLevelIndex;
    public int TowerFloorIndex;

    /// <summary>The setter also updates <see cref="displayLevelIndex"/>. This property is serialized too.</summary>
    public int CurrentLevelIndex
    {
        get => currentLevelIndex;
        set => (currentLevelIndex, displayLevelIndex) = (value, value + 1);
    }

    public override string DataKey => "LevelData";

    /// <summary>Timeline and era are zero-based.</summary>
    public TimeLineEraPair GetCurrentTimelineEraPair() => new(timelineIndex, eraIndex, 1);

    /// <summary>Timeline and era are 1-based, matching unlock requirements.</summary>
    public TimeLineEraPair GetDisplayedTimelineEraPair() => new(timelineIndex + 1, eraIndex + 1, 1);

    public TimeLineEraPair GetDisplayedTimelineEraPairWithLevel() => new(timelineIndex + 1, eraIndex + 1, currentLevelIndex + 1);

    public bool IsTutorialLevel() => globalLevelIndex == 1 && timelineIndex == 0 && eraIndex == 0;

    public void UpdateOnBattleLevelComplete() => BattleLevelIndex++;

    public void UpdateOnBattleComplete() => (BattleIndex, BattleLevelIndex) = (BattleIndex + 1, 0);

    public void UpdateOnDungeonLevelComplete() => DungeonLevelIndex++;

    public void UpdateOnDungeonComplete() => (DungeonIndex, DungeonLevelIndex) = (DungeonIndex + 1, 0);

    public void IncreaseTowerFloorLevel() => TowerFloorIndex++;
}
