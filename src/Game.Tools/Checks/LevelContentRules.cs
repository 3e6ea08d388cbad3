using System.Numerics;
using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>Checks every era's level files, time machine thresholds, upgrade prices and energy reward.</summary>
internal sealed class LevelContentRules : IContentRules
{
    /// <summary>Nearer ones would hit a crowd that has hardly set out.</summary>
    private const float FirstShooterZ = 40;

    public IEnumerable<string> Check() => GameContent.Current.Timelines.Eras.SelectMany(Check);

    private static IEnumerable<string> Check(Era era)
    {
        foreach (int level in era.LevelSettings.sortedLevels.Union(era.LevelSettings.randomLevels))
        {
            string path = era.GetLevelPath(level);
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

        if (EnergyRemoteConfig.Current.EnergyEraRewardsRemoteConfig.GetCurrentEraEnergyReward(era.EraType) <= 0)
        {
            yield return $"{era.EraName}: energy/era_rewards.json has no reward for {era.EraType}";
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

            if (record is WallSpawnData && record.scale != Vector3.One)
            {
                yield return $"SpawnDatas[{i}]: Don't directly change walls scale, it breaks mesh corners!";
            }

            if (record is EnemySpawnData && record.position.Z < FirstShooterZ)
            {
                yield return $"SpawnDatas[{i}] shoots before z = {FirstShooterZ}";
            }
        }
    }
}
