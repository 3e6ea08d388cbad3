namespace Game.Levels;

/// <summary>Reads level files and optionally scales enemy health by a difficulty multiplier.</summary>
public sealed class LevelSpawnDataProvider(bool useDifficultyMultiplier, float difficultyMultiplier)
{
    public LevelSpawnData GetLevelSpawnData(string path)
    {
        var data = LevelFiles.Read(path);
        if (useDifficultyMultiplier && MathF.Abs(difficultyMultiplier - 1) > 1e-6f * MathF.Max(1, difficultyMultiplier))
        {
            foreach (var record in data.SpawnDatas)
            {
                record.MultiplyHealth(difficultyMultiplier);
            }
        }

        return data;
    }
}
