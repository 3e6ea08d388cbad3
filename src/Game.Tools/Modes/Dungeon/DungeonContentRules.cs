/*
 * Yields one message per problem in the dungeon tables, each prefixed with the table and the
 * dungeon's name. The private Check tests a dungeon's models, its level and reward counts and its
 * time machine thresholds, then passes each level file to LevelContentRules. It does not stop at
 * the first problem, so one run lists them all.
 */
using Engine;
using Game.Levels;
using Game.Modes;

namespace Game.Tools;

/// <summary>Checks the dungeons' models, thresholds and level files.</summary>
internal sealed class DungeonContentRules : IContentRules
{
    public IEnumerable<string> Check() =>
        DungeonContainer.Current.Dungeons.SelectMany(static dungeon => Check(dungeon).Select(error => $"tables/modes/dungeons.json, {dungeon.DungeonName}: {error}"));

    private static IEnumerable<string> Check(Dungeon dungeon)
    {
        var theme = dungeon.DungeonVisualsSettings;
        var machines = dungeon.TimeMachineData;
        foreach (string model in theme.Scenery.Concat([theme.Skyline, theme.Road, theme.Fence, theme.Ground]).Where(static name => !Assets.Has<Model>(name)))
        {
            yield return $"DungeonVisualsSettings names a missing model: {model}";
        }

        // Rewards may outnumber the levels, but the level count must be exactly 3.
        if (dungeon.LevelCount != 3 || dungeon.LevelKeyRewards.Count < dungeon.LevelCount)
        {
            yield return "LevelSettings and LevelKeyRewards must each list 3 levels";
        }

        // DefaultIfEmpty puts a 0 in place of an empty list, so a single minimum catches both an
        // empty list and a threshold below 1.
        if (machines.TimeMachineThresholdsForWarriorCount.DefaultIfEmpty().Concat(machines.TimeMachineThresholdsForWarriorLevel.DefaultIfEmpty()).Min() < 1)
        {
            yield return "TimeMachineData has an empty list or a threshold below 1";
        }

        foreach (string path in dungeon.LevelSettings.sortedLevels.Select(level => LevelFiles.GetFullLevelPath(dungeon.GetDungeonFolderName(), level)))
        {
            foreach (string error in LevelContentRules.CheckLevel(path, SectionType.Dungeon))
            {
                yield return $"{path}.json: {error}";
            }
        }
    }
}
