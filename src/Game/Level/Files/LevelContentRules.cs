/*
 * Checks the game's content and yields a text for each mistake it finds. For each era of the
 * active timelines it reads the level files that the settings name, then tests time machine
 * thresholds and upgrade prices. The work is lazy: files are read only while the result is
 * enumerated.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>What has to hold between level files, eras and their numbers.</summary>
public static class LevelContentRules
{
    public static IEnumerable<string> Check() =>
        GameContent.Current.Timelines.GetActiveTimelineList().SelectMany(timeline => timeline.Eras).SelectMany(Check);

    private static IEnumerable<string> Check(Era era)
    {
        // Union drops duplicates, so a level that is in both lists is read and reported once.
        foreach (int level in era.LevelSettings.sortedLevels.Union(era.LevelSettings.randomLevels))
        {
            string path = LevelFiles.GetFullLevelPath(era.GetEraFolderName(), level);
            foreach (string mistake in CheckLevel(path))
            {
                yield return $"{path}.json: {mistake}";
            }
        }

        var machines = era.TimeMachineData;
        if (machines.TimeMachineThresholdsForWarriorCount.Concat(machines.TimeMachineThresholdsForWarriorLevel).Any(threshold => threshold < 1))
        {
            yield return $"{era.EraName}: a threshold of its time machines is below 1";
        }

        foreach (var (type, upgrade) in era.IdlePanelData.Upgrades)
        {
            // Compares the furthest price row with the last level: rows that end at 50 are
            // reported if maxLevel is 60.
            if (upgrade.data.priceIncreaseConfig.Max(row => row.maxLevel) < upgrade.data.maxLevel)
            {
                yield return $"{era.EraName}: {type} has no prices up to level {upgrade.data.maxLevel}";
            }
        }
    }

    private static List<string> CheckLevel(string path)
    {
        LevelSpawnData data;
        try
        {
            data = LevelFiles.Read(path);
        }
        catch (InvalidDataException problem)
        {
            // The rules below need the data, so a file that can't be read gives this single
            // mistake.
            return [problem.Message];
        }

        var mistakes = new List<string>();
        var sections = data.RoadData.SectionDatas;
        // The count is tested first, so an empty list is reported instead of failing at the index.
        if (sections.Count == 0 || sections[^1].SectionType != SectionType.LevelEndShooter)
        {
            mistakes.Add("RoadData.SectionDatas doesn't end with a level end");
        }

        for (int i = 1; i < sections.Count; i++)
        {
            // An exact comparison: even a tiny gap or overlap counts as a mistake.
            if (sections[i].StartNodePosition != sections[i - 1].EndNodePosition)
            {
                mistakes.Add($"SectionDatas[{i}].StartNodePosition isn't where the section before ends");
            }
        }

        for (int i = 0; i < data.SpawnDatas.Count; i++)
        {
            var record = data.SpawnDatas[i];
            if (!SpawnablesData.Keys.Contains(record.key))
            {
                mistakes.Add($"SpawnDatas[{i}].key is unknown: {record.key}");
            }

            if (record.scale == Vector3.Zero)
            {
                mistakes.Add($"SpawnDatas[{i}].scale is 0");
            }
        }

        return mistakes;
    }
}
