using Game.Levels;

namespace Game.Tools;

/// <summary>The main game's levels: a road from the era's <see cref="EraRecipe"/>, then the wall or a wave.</summary>
internal sealed class EraLevelSet : ILevelSet
{
    private const float FirstRow = 17;
    private const float BeforeLevelEnd = 13; // the finish line lies 12 m before the level-end section
    private const float LevelEndLength = 40;
    private const float WaveStartOffset = -9;
    private const float WaveLength = 18;
    private const float PortalDistance = 30; // beyond shot range, so that the wave is seen charging
    private const int MaxDrafts = 50; // attempts to draw a sequence of objects that no earlier level has
    private const int BomberInterval = 6;
    private const int BossHealth = 900;

    /// <summary>Enemy count and health of the wave, per level of a hard era.</summary>
    private static readonly (int Count, int Health)[] _waves = [(20, 22), (25, 25), (30, 28), (35, 30), (40, 30)];

    public string Name => "eras";

    public IEnumerable<(string Path, LevelSpawnData Data)> Build()
    {
        var seen = new HashSet<string>();
        foreach (var (index, era) in GameContent.Current.Timelines.GetActiveTimelineList().SelectMany(timeline => timeline.Eras).Index())
        {
            foreach (int level in era.LevelSettings.sortedLevels)
            {
                var drafts = Enumerable.Range(0, MaxDrafts).Select(draft => Build(era, index + 1, level, draft));
                yield return (LevelFiles.GetFullLevelPath(era.GetEraFolderName(), level), drafts.FirstOrDefault(IsNew) ?? drafts.First());
            }
        }

        bool IsNew(LevelSpawnData data) =>
            seen.Add(string.Join(' ', data.SpawnDatas.Where(record => record is not LevelEndEnemySpawnData).Select(record => record.key)));
    }

    private static LevelSpawnData Build(Era era, int eraNumber, int level, int draft)
    {
        var road = new RoadBuilder(seed: draft * 10000 + eraNumber * 100 + level) { Z = FirstRow };
        float scale = MathF.Pow(GameContent.Current.Balance.ScalePerEra, eraNumber - 1);
        var rows = new RowBuilder(road, eraNumber, level, scale);
        foreach (var row in rows.IsTutorial ? EraRecipe.Tutorial : EraRecipe.All[era.EraType].Draw(road))
        {
            rows.Add(row);
        }

        float levelEnd = road.Z + BeforeLevelEnd;
        float end = levelEnd + LevelEndLength;
        if (era.EraDifficulty.DifficultyType == EraDifficultyType.Hard)
        {
            road.Z = levelEnd + WaveStartOffset;
            AddWave(road, level, scale, hasBoss: level == era.LevelSettings.LevelCount);
            end = road.Z + PortalDistance;
        }
        return road.Finish((SectionType.Shooter, levelEnd), (SectionType.LevelEndShooter, end));
    }

    private static void AddWave(RoadBuilder road, int level, float scale, bool hasBoss)
    {
        var (count, health) = _waves[Math.Min(level, _waves.Length) - 1];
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
            road.Z += WaveLength / count;
        }
    }
}
