namespace Game;

/// <summary>How far the player has come, in the main game and in the side modes.</summary>
public sealed class LevelData : SaveableData
{
    /// <summary>Within the era, from 0.</summary>
    public int currentLevelIndex;

    /// <summary>The same as the player reads it, from 1.</summary>
    public int displayLevelIndex = 1;

    /// <summary>Over the whole game, from 1.</summary>
    public int globalLevelIndex = 1;
    public int timelineIndex;
    public int eraIndex;
    public int BattleIndex;
    public int BattleLevelIndex;
    public int DungeonIndex;
    public int DungeonLevelIndex;
    public int TowerFloorIndex;

    /// <summary>Sets both numbers of the level within the era. Saved games hold it too.</summary>
    public int CurrentLevelIndex
    {
        get => currentLevelIndex;
        set => (currentLevelIndex, displayLevelIndex) = (value, value + 1);
    }

    public override string DataKey => "LevelData";

    /// <summary>Timeline and era from 0.</summary>
    public TimeLineEraPair GetCurrentTimelineEraPair() => new(timelineIndex, eraIndex, 1);

    /// <summary>Timeline and era from 1, as unlock points are written.</summary>
    public TimeLineEraPair GetDisplayedTimelineEraPair() => new(timelineIndex + 1, eraIndex + 1, 1);

    public TimeLineEraPair GetDisplayedTimelineEraPairWithLevel() => new(timelineIndex + 1, eraIndex + 1, currentLevelIndex + 1);

    public bool IsTutorialLevel() => globalLevelIndex == 1 && timelineIndex == 0 && eraIndex == 0;

    public void UpdateOnBattleLevelComplete() => BattleLevelIndex++;

    public void UpdateOnBattleComplete() => (BattleIndex, BattleLevelIndex) = (BattleIndex + 1, 0);

    public void UpdateOnDungeonLevelComplete() => DungeonLevelIndex++;

    public void UpdateOnDungeonComplete() => (DungeonIndex, DungeonLevelIndex) = (DungeonIndex + 1, 0);

    public void IncreaseTowerFloorLevel() => TowerFloorIndex++;
}
