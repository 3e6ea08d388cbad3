using Game.App;

namespace Game.Tools;

/// <summary>The progress that a won level's ticket pays for. Above the last configured floor, the tower gives nothing else.</summary>
internal sealed class ModeGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("battle levels", 100 * game.LevelData.BattleIndex + game.LevelData.BattleLevelIndex),
        ("dungeon levels", 100 * game.LevelData.DungeonIndex + game.LevelData.DungeonLevelIndex),
        ("tower floors", game.LevelData.TowerFloorIndex),
    ];
}
