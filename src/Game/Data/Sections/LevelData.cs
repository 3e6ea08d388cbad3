/*
 * Holds plain counters; global and display level start at 1, the rest at 0.
 */
namespace Game;

/// <summary>The player's progress.</summary>
public sealed class LevelData
{
    public int globalLevelIndex = 1, displayLevelIndex = 1, currentLevelIndex, eraIndex, timelineIndex;
    public int BattleIndex, DungeonIndex, TowerFloorIndex;
}
