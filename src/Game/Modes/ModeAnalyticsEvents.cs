using Game.Integration;
using static Game.Integration.OmbreluxLogger;

namespace Game.Modes;

/// <summary>The analytics events of battles and dungeons. Indices are passed 0-based and sent 1-based.</summary>
public static class ModeAnalyticsEvents
{
    private const string BattleKeys = $"{PlayerKeys} battle:int battle_level:double";
    private const string DungeonKeys = $"{PlayerKeys} dungeon:int dungeon_level:double";

    extension(OmbreluxLogger logger)
    {
        public void BattleLevelStarted(int battleIndex, int battleLevelIndex) =>
            logger.Send("battle_entered", BattleKeys, battleIndex + 1, battleLevelIndex + 1);

        public void BattleLevelCompleted(int battleLevelIndex, int battleIndex, double rating) =>
            logger.Send("battle_level_completed", $"{PlayerKeys} battle_level:double battle:int rating:double", battleLevelIndex + 1, battleIndex + 1, rating);

        public void BattleLevelFailed(int battleIndex, int battleLevelIndex, double rating) =>
            logger.Send("battle_failed", BattleKeys + " rating:double", battleIndex + 1, battleLevelIndex + 1, rating);

        public void BattleCompleted(int battleIndex) => logger.Send("battle_completed", $"{PlayerKeys} battle:int", battleIndex + 1);

        public void DungeonLevelStarted(int dungeonIndex, int dungeonLevelIndex) =>
            logger.Send("dungeon_entered", DungeonKeys, dungeonIndex + 1, dungeonLevelIndex + 1);

        public void DungeonLevelCompleted(int dungeonLevelIndex, int dungeonIndex, double rating) =>
            logger.Send("dungeon_level_completed", $"{PlayerKeys} dungeon_level:double dungeon:int rating:double", dungeonLevelIndex + 1, dungeonIndex + 1, rating);

        public void DungeonLevelFailed(int dungeonIndex, int dungeonLevelIndex, double rating) =>
            logger.Send("dungeon_failed", DungeonKeys + " rating:double", dungeonIndex + 1, dungeonLevelIndex + 1, rating);

        public void DungeonCompleted(int dungeonIndex) => logger.Send("dungeon_completed", $"{PlayerKeys} dungeon:int", dungeonIndex + 1);
    }
}
