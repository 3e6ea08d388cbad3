using Game.Modes;

namespace Game.Extras;

/// <summary>Finds battles and dungeons by id instead of by place.</summary>
public static class SideModeExtras
{
    extension(BattleContainer container)
    {
        public Battle? GetBattleById(int id) => container.Battles.Find(battle => battle.BattleId == id);

        /// <returns>-1 if there is no such battle.</returns>
        public int GetBattleIndexById(int id) => container.Battles.FindIndex(battle => battle.BattleId == id);
    }

    extension(DungeonContainer container)
    {
        public Dungeon? GetDungeonById(int id) => container.Dungeons.Find(dungeon => dungeon.DungeonId == id);

        /// <returns>-1 if there is no such dungeon.</returns>
        public int GetDungeonIndexById(int id) => container.Dungeons.FindIndex(dungeon => dungeon.DungeonId == id);
    }
}
