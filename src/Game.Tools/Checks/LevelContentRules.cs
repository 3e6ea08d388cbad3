using System.Numerics;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Checks every era's level files, time machine thresholds and upgrade prices, and the looks of their roads.</summary>
internal sealed class LevelContentRules : IContentRules
{
    /// <summary>In metres. Before the finish line, the player chooses a lane of the wall and heads for it.</summary>
    private const float LaneChoiceDistance = 13;

    public IEnumerable<string> Check() =>
        GameContent.Current.Timelines.GetActiveTimelineList().SelectMany(timeline => timeline.Eras).SelectMany(Check).Concat(CheckEncores()).Concat(CheckLooks());

    private static IEnumerable<string> CheckLooks()
    {
        var looks = RoadLooks.Current.Looks;
        if (looks.Count == 0)
        {
            yield return "tables/levels/road_looks.json: Looks is empty";
        }

        foreach (var look in looks.Where(static look => look.Left.Concat(look.Right).Any(static place => place < 0)))
        {
            yield return $"tables/levels/road_looks.json: {look.Name} has a negative place in Left or Right";
        }

        foreach (var look in looks.Where(static look => look.Skyline < 0 || look.Spacing < 1 || look.Size <= 0))
        {
            yield return $"tables/levels/road_looks.json: {look.Name} has a negative Skyline, a Spacing below 1 or no Size";
        }

        foreach (var name in looks.CountBy(static look => look.Name).Where(static name => name.Value > 1))
        {
            yield return $"tables/levels/road_looks.json: {name.Key} is the Name of several looks";
        }
    }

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
            var errors = CheckLevel(path, SectionType.LevelEndShooter);
            bool isGentle = era == GameContent.Current.Timelines.GetActiveTimelineList()[0].Eras[0] && level <= EraLevelSet.GentleLevels;
            bool isFirst = level == era.LevelSettings.sortedLevels[0]; // spares a crowd that sets out anew
            foreach (string error in errors.Count > 0 ? errors : isGentle || isFirst ? CheckChoices(path) : CheckChoices(path).Concat(CheckSteering(path)))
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

    private static IEnumerable<string> CheckChoices(string path)
    {
        var road = LevelFiles.Read(path);
        var records = road.SpawnDatas;
        float choiceZ = road.RoadData.SectionDatas[^1].StartNodePosition.Z + LevelEndSection.FinishLineZ - LaneChoiceDistance;
        foreach (var saw in records.OfType<ObstacleSpawnData>().Where(saw => saw.IsLethal && saw.position.Z > choiceZ))
        {
            yield return $"SpawnDatas[{records.IndexOf(saw)}] is a saw in the way to the wall's lanes";
        }

        foreach (var record in records.Where(static record => record.spawnableMovementData.MoveOnHit
            && MathF.Abs(record.position.X + record.spawnableMovementData.MoveOnHitPosition.X) > PlayerMovementSettings.Current.data.bounds.Y))
        {
            yield return $"SpawnDatas[{records.IndexOf(record)}] leaves the road when it is hit";
        }

        foreach (var danger in RoadSight.FindHidden(records, records))
        {
            yield return $"SpawnDatas[{records.IndexOf(danger)}] is a danger that the player sees too late, behind another object";
        }

        foreach (var machine in RoadSides.FindEqualMachines(records))
        {
            yield return $"SpawnDatas[{records.IndexOf(machine)}] is a time machine opposite one that is worth as much";
        }

        foreach (var pair in records.OfType<GateSpawnData>().GroupBy(static gate => (gate.position.Z, gate.UpgradeType)).Where(static pair => pair.Count() > 1))
        {
            yield return $"SpawnDatas[{records.IndexOf(pair.First())}] is a gate that offers the same as the one beside it";
        }
    }

    private static IEnumerable<string> CheckSteering(string path)
    {
        var road = LevelFiles.Read(path);
        float pause = new RoadPauses(road).LongestSeconds;
        if (pause > RoadPauses.MaxSeconds)
        {
            yield return $"a crowd misses nothing for {pause:0.0} s without a move";
        }

        var sides = new RoadSides(road);
        if (sides.LongestStreak > RoadSides.MaxStreak)
        {
            yield return $"the best things of {sides.LongestStreak} rows in succession are on the same side";
        }

        if (sides.LongestSafeMetres > RoadSides.MaxSafeMetres)
        {
            yield return $"a crowd gets {sides.LongestSafeMetres:0} m along an edge without being hurt";
        }
    }

    internal static List<string> CheckLevel(string path, SectionType lastSection)
    {
        try
        {
            var data = LevelFiles.Read(path);
            return [.. CheckSections(data.RoadData.SectionDatas, lastSection), .. CheckObjects(data.SpawnDatas)];
        }
        catch (InvalidDataException exception)
        {
            return [exception.Message];
        }
    }

    private static IEnumerable<string> CheckSections(List<SectionData> sections, SectionType last)
    {
        if (sections.Count == 0 || sections[^1].SectionType != last)
        {
            yield return $"RoadData.SectionDatas doesn't end with a {last} section";
        }

        for (int i = 1; i < sections.Count; i++)
        {
            if (sections[i].StartNodePosition != sections[i - 1].EndNodePosition)
            {
                yield return $"SectionDatas[{i}].StartNodePosition differs from the previous section's end";
            }
        }
    }

    private static IEnumerable<string> CheckObjects(List<SpawnData> records)
    {
        foreach (var (i, record) in records.Index())
        {
            if (!SpawnablesData.Keys.Contains(record.key))
            {
                yield return $"SpawnDatas[{i}].key is unknown: {record.key}";
            }

            if (record.scale == Vector3.Zero)
            {
                yield return $"SpawnDatas[{i}].scale is 0";
            }
        }
    }
}
