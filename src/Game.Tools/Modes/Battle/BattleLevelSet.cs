/*
 * Generates the levels that sortedLevels lists, with a new builder for each; a level found only in
 * randomLevels is not built.
 */
using Game.Levels;
using Game.Modes;

namespace Game.Tools;

internal sealed class BattleLevelSet : ILevelSet
{
    public string Name => "battle";

    public IEnumerable<(string Path, LevelSpawnData Data)> Build() =>
        from battle in BattleContainer.Current.Battles
        from level in battle.LevelSettings.sortedLevels
        select (LevelFiles.GetFullLevelPath(battle.GetBattleFolderName(), level), new BattleLevelBuilder(battle, level).Build());
}
