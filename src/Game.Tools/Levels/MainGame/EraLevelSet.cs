using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>The main game's levels: a road from the era's <see cref="EraRecipe"/>, then the wall or a wave.</summary>
internal sealed class EraLevelSet : ILevelSet
{
    private const float FirstRow = 17;
    private const float BeforeLevelEnd = 13; // the finish line lies 12 m before the level-end section
    private const float LevelEndLength = 40;
    private const float WaveStartOffset = -9;
    private const float SquadDistance = 3.5f;
    private const float TriggerDistance = 0.12f;
    private const int SquadCount = 4;
    private const float PortalDistance = 30; // beyond shot range, so that the wave is seen charging
    private const int MaxDrafts = 50; // attempts to draw a sequence of objects that no earlier level has
    private const int BomberInterval = 6;
    private const int BossHealth = 1400;

    /// <summary>Enemy count and health of the wave, per level of a hard era.</summary>
    private static readonly (int Count, int Health)[] _waves = [(20, 40), (24, 48), (28, 54), (36, 54), (40, 56)];

    public string Name => "eras";

    public IEnumerable<(string Path, LevelSpawnData Data)> Build()
    {
        var seen = new HashSet<string>();
        foreach (var era in GameContent.Current.Timelines.GetActiveTimelineList().SelectMany(timeline => timeline.Eras))
        {
            foreach (int number in era.LevelSettings.sortedLevels.Union(era.LevelSettings.randomLevels))
            {
                var drafts = Enumerable.Range(0, MaxDrafts).Select(draft => Build(era, number, draft));
                yield return (LevelFiles.GetFullLevelPath(era.GetEraFolderName(), number), drafts.FirstOrDefault(IsNew) ?? drafts.First());
            }
        }


        bool IsNew(LevelSpawnData data) =>
            seen.Add(string.Join(' ', data.SpawnDatas.Where(record => record is not LevelEndEnemySpawnData).Select(record => record.key)));
    }


    private static LevelSpawnData Build(Era era, int level, int draft)
    {
        var road = new RoadBuilder(seed: draft * 10000 + era.Number * 100 + level) { Z = FirstRow };
        bool isHard = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard;
        bool opensTimeline = GameContent.Current.Timelines.GetActiveTimelineList().Any(timeline => timeline.Eras[0] == era);
        var rows = new RowBuilder(road, era.Number, level, headStart: isHard ? 3 : opensTimeline ? 0 : 1, era.Strength);
        foreach (var row in rows.IsTutorial ? EraRecipe.Tutorial : EraRecipe.For(era.EraType).Draw(road))
        {
            rows.Add(row);
        }


        float levelEnd = road.Z + BeforeLevelEnd;
        float end = levelEnd + LevelEndLength;
        if (isHard)
        {
            road.Z = levelEnd + WaveStartOffset;
            AddWave(road, level, era.Strength, hasBoss: level == era.LevelSettings.LevelCount);
            end = road.Z + PortalDistance;
        }

        return road.Finish((SectionType.Shooter, levelEnd), (SectionType.LevelEndShooter, end));
    }

    /// <summary>The wave comes in squads: a steady trickle would die at the edge of shot range and never threaten.</summary>
    private static void AddWave(RoadBuilder road, int level, float scale, bool hasBoss)
    {
        var (count, health) = _waves[Math.Min(level, _waves.Length) - 1];
        int squadSize = count / SquadCount;
        for (int i = 1; i <= count; i++)
        {
            bool isBoss = hasBoss && i == count / 2;
            var enemy = new LevelEndEnemySpawnData
            {
                LevelEndEnemyType = isBoss ? LevelEndEnemyType.Boss : i % BomberInterval == 0 ? LevelEndEnemyType.Bomber : LevelEndEnemyType.Standard,
                IsRandomEnemyLevel = true,
                RandomEnemyLevelRange = new IntRange { x = level, y = level + 2 },
                EnemyHealth = (int)((isBoss ? BossHealth : health) * scale),
            };
            road.Add(enemy, 0);
            road.Z += i % squadSize == 0 && i < count ? SquadDistance : TriggerDistance;
        }
    }
}
