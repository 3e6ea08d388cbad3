using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>The main game's levels: a road from the era's <see cref="EraRecipe"/>, then the wall or a wave.</summary>
internal sealed class EraLevelSet : ILevelSet
{
    private const float FirstRow = 17;
    private const float BeforeLevelEnd = 12; // the finish line lies 12 m before the level-end section
    private const float LevelEndLength = 40;
    private const float WaveStartOffset = -9;
    private const float SquadDistance = 3.5f;
    private const float TriggerDistance = 0.12f;
    private const int SquadCount = 4;
    private const float PortalDistance = 30; // beyond shot range, so that the wave is seen charging
    private const int BomberInterval = 6;
    private const int BossHealth = 1000;

    /// <summary>Enemy count and health of the wave, per level of a hard era.</summary>
    private static readonly (int Count, int Health)[] _waves = [(20, 30), (28, 36), (36, 42)];

    public string Name => "eras";

    public IEnumerable<(string Path, LevelSpawnData Data)> Build() =>
        from timeline in GameContent.Current.Timelines.GetActiveTimelineList()
        from era in timeline.Eras
        from level in era.LevelSettings.sortedLevels
        select (LevelFiles.GetFullLevelPath(era.GetEraFolderName(), level), Build(era, level));

    private static LevelSpawnData Build(Era era, int level)
    {
        var builder = new RoadBuilder(seed: era.Number * 100 + level) { Z = FirstRow };
        var road = new EraRoad(builder, era, level);
        foreach (var row in EraRecipe.Draw(era, level, builder))
        {
            road.Add(row);
        }

        float levelEnd = builder.Z + BeforeLevelEnd;
        float end = levelEnd + LevelEndLength;
        if (era.EraDifficulty.DifficultyType == EraDifficultyType.Hard)
        {
            builder.Z = levelEnd + WaveStartOffset;
            AddWave(builder, level, era.Strength, hasBoss: level == era.LevelSettings.LevelCount);
            end = builder.Z + PortalDistance;
        }

        return builder.Finish((SectionType.Shooter, levelEnd), (SectionType.LevelEndShooter, end));
    }

    /// <summary>The wave comes in squads: a steady trickle would die at the edge of shot range and never threaten.</summary>
    private static void AddWave(RoadBuilder road, int level, float strength, bool hasBoss)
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
                EnemyHealth = (int)((isBoss ? BossHealth : health) * strength),
            };
            road.Add(enemy, 0);
            road.Z += i % squadSize == 0 && i < count ? SquadDistance : TriggerDistance;
        }
    }
}
