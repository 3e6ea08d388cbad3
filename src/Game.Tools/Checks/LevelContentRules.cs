using System.Numerics;
using Game.Levels;

namespace Game.Tools;

/// <summary>Checks every era's level files, time machine thresholds and upgrade prices.</summary>
internal sealed class LevelContentRules : IContentRules
{
    public IEnumerable<string> Check() =>
        GameContent.Current.Timelines.GetActiveTimelineList().SelectMany(timeline => timeline.Eras).SelectMany(Check).Concat(CheckEncores());

    private static IEnumerable<string> CheckEncores()
    {
        var timelines = GameContent.Current.Timelines;
        var places = timelines.GetTimelineByIndex(timelines.TotalTimelineCount - 1).Eras.Select(static era => era.EraDifficulty.DifficultyType).ToList();
        return GameContent.Current.Encores.Index()
            .Where(encore => !encore.Item.Select(type => timelines.GetEraByType(type).EraDifficulty.DifficultyType).SequenceEqual(places))
            .Select(static encore => $"tables/eras.json: Encores[{encore.Index}] must be as long as the last timeline, with hard eras in the same places");
    }

    private static IEnumerable<string> Check(Era era)
    {
        foreach (int level in era.LevelSettings.sortedLevels.Union(era.LevelSettings.randomLevels))
        {
            string path = LevelFiles.GetFullLevelPath(era.GetEraFolderName(), level);
            foreach (string error in CheckLevel(path, SectionType.LevelEndShooter))
            {
                yield return $"{path}.json: {error}";
            }
        }

        var machines = era.TimeMachineData;
        if (machines.TimeMachineThresholdsForWarriorCount.Concat(machines.TimeMachineThresholdsForWarriorLevel).Any(threshold => threshold < 1))
        {
            yield return $"{era.EraName}: a time machine threshold is below 1";
        }

        foreach (var (type, upgrade) in era.IdlePanelData.Upgrades)
        {
            if (upgrade.data.priceIncreaseConfig.Max(row => row.maxLevel) < upgrade.data.maxLevel)
            {
                yield return $"{era.EraName}: {type} has no prices up to level {upgrade.data.maxLevel}";
            }
        }
    }

    internal static List<string> CheckLevel(string path, SectionType lastSection)
    {
        LevelSpawnData data;
        try
        {
            data = LevelFiles.Read(path);
        }
        catch (InvalidDataException exception)
        {
            return [exception.Message];
        }

        var errors = new List<string>();
        var sections = data.RoadData.SectionDatas;
        if (sections.Count == 0 || sections[^1].SectionType != lastSection)
        {
            errors.Add($"RoadData.SectionDatas doesn't end with a {lastSection} section");
        }

        for (int i = 1; i < sections.Count; i++)
        {
            if (sections[i].StartNodePosition != sections[i - 1].EndNodePosition)
            {
                errors.Add($"SectionDatas[{i}].StartNodePosition differs from the previous section's end");
            }
        }

        for (int i = 0; i < data.SpawnDatas.Count; i++)
        {
            var record = data.SpawnDatas[i];
            if (!SpawnablesData.Keys.Contains(record.key))
            {
                errors.Add($"SpawnDatas[{i}].key is unknown: {record.key}");
            }

            if (record.scale == Vector3.Zero)
            {
                errors.Add($"SpawnDatas[{i}].scale is 0");
            }
        }

        return errors;
    }
}
