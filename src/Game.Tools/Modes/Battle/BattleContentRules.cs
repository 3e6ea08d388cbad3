/*
 * Yields one message for each mistake found in the battle table and in the level files it names,
 * while the caller enumerates. The public method walks the battles and prefixes each error with
 * the table's path and the battle's id. The private one tests the table entry first and then hands
 * each level file to FindProblem, so a battle can report several errors in one run.
 */
using Engine;
using Game.Levels;
using Game.Modes;
using Game.Modes.Screens;

namespace Game.Tools;

/// <summary>Checks every battle's arena, rewards and level files.</summary>
internal sealed class BattleContentRules : IContentRules
{
    public IEnumerable<string> Check() =>
        BattleContainer.Current.Battles.SelectMany(battle => Check(battle).Select(error => $"tables/modes/battles.json, battle {battle.BattleId}: {error}"));

    private static IEnumerable<string> Check(Battle battle)
    {
        if (battle.LevelCount != AdventureTab.CellCount)
        {
            yield return $"LevelSettings.sortedLevels must list {AdventureTab.CellCount} levels";
        }

        if (battle.LevelCompleteRewards.Count == 0)
        {
            yield return "LevelCompleteRewards is empty";
        }

        foreach (string model in BattleRoad.Parts.Select(part => $"{battle.BattleVisualsSettings.Arena}_{part}").Where(static model => !Assets.Has<Model>(model)))
        {
            yield return $"BattleVisualsSettings.Arena needs the model {model}";
        }

        // Union drops duplicates, so a level that stands in both lists is read and reported once.
        foreach (int level in battle.LevelSettings.sortedLevels.Union(battle.LevelSettings.randomLevels))
        {
            string path = LevelFiles.GetFullLevelPath(battle.GetBattleFolderName(), level);
            if (FindProblem(path, battle) is { } problem)
            {
                yield return $"{path}.json {problem}";
            }
        }
    }

    private static string? FindProblem(string path, Battle battle)
    {
        try
        {
            var records = LevelFiles.Read(path).SpawnDatas;
            // The first test that fails decides the message, so a file reports one problem at a
            // time.
            return records.Find(static record => !SpawnablesData.Keys.Contains(record.key)) is { } unknown ? $"has the unknown key {unknown.key}"
                : !records.Exists(static record => record is BattleEnemySpawnData or BattleBossSpawnData) ? "has neither an enemy nor a boss"
                : records.Exists(record => record is BattleBossSpawnData boss && boss.BossType != battle.BossType) ? "has a boss other than the battle's BossType"
                : null;
        }
        catch (InvalidDataException exception)
        {
            // Only this exception type becomes a message; any other ends the whole check.
            return exception.Message;
        }
    }
}
