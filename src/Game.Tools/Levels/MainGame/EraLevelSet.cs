using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>The main game's levels: a road from the era's <see cref="EraRecipe"/>, then the wall or a wave.</summary>
internal sealed class EraLevelSet : ILevelSet
{
    private const float FirstRowZ = 17;
    private const int SquadCount = 4;
    private const float SquadDistance = 3.5f, EnemyDistance = 0.12f;
    private const float PortalDistance = 30; // beyond shot range, so that the wave is seen charging
    private const int BomberInterval = 6;
    private const int BossHealth = 1000;

    /// <summary>Of the wave, per level of a hard era.</summary>
    private static readonly (int SquadSize, int EnemyHealth)[] _waves = [(5, 30), (7, 36), (9, 42)];

    public string Name => "eras";

    public IEnumerable<(string Path, LevelSpawnData Data)> Build() =>
        from era in GameContent.Current.Timelines.Eras
        from level in era.LevelSettings.sortedLevels
        select (era.GetLevelPath(level), Build(era, level));

    private static LevelSpawnData Build(Era era, int level)
    {
        var road = new EraRoad(era, level) { Z = FirstRowZ };
        foreach (var row in EraRecipe.Draw(era, level))
        {
            road.AddRow(row);
        }

        float finishLine = road.Z;
        float lastSection = finishLine - LevelEndSection.FinishLineZ; // the line lies before the section that draws it
        float end = lastSection; // the game makes room for a wall
        if (era.EraDifficulty.DifficultyType == EraDifficultyType.Hard)
        {
            AddWave(road, era, level);
            end = road.Z + PortalDistance;
        }

        return road.Finish((SectionType.Shooter, lastSection), (SectionType.LevelEndShooter, end));
    }

    /// <summary>
    /// Places the lines behind the finish at which the enemies leave the portal. They come in squads: a steady trickle would die at the edge of
    /// shot range and never threaten.
    /// </summary>
    private static void AddWave(EraRoad road, Era era, int level)
    {
        var (squadSize, health) = _waves[Math.Min(level, _waves.Length) - 1];
        bool hasBoss = level == era.LevelSettings.LevelCount;
        for (int i = 1; i <= SquadCount * squadSize; i++)
        {
            road.Z += i % squadSize == 1 ? SquadDistance : EnemyDistance;
            bool isBoss = hasBoss && i == SquadCount * squadSize / 2;
            var enemy = new LevelEndEnemySpawnData
            {
                LevelEndEnemyType = isBoss ? LevelEndEnemyType.Boss : i % BomberInterval == 0 ? LevelEndEnemyType.Bomber : LevelEndEnemyType.Standard,
                IsRandomEnemyLevel = true,
                RandomEnemyLevelRange = new IntRange { x = level, y = level + 2 },
                EnemyHealth = (int)((isBoss ? BossHealth : health) * era.Strength),
            };
            road.Add(enemy, 0);
        }
    }
}
