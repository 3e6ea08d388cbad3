using System.Text.Json.Nodes;
using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>Sets the health of the enemies on an era's roads, so that it keeps up with the crowds that players have there.</summary>
/// <param name="share">The era's entry in <see cref="Shares"/>.</param>
/// <param name="runs">Runs of this era.</param>
internal sealed class EnemyFit(float share, IReadOnlyList<MeasuredRun> runs)
{
    /// <summary>
    /// The health of the strongest enemies in each era's level files, as a share of the damage of one shot of the whole crowd. The game multiplies
    /// it by <see cref="Era.EnemyHealthFactor"/>. The first three eras aren't listed, because they keep the health that the generator gave them.
    /// </summary>
    public static readonly Dictionary<EraType, float> Shares = new()
    {
        [EraType.Medieval] = 0.1f,
        [EraType.Pirates] = 0.1f,
        [EraType.Renaissance] = 0.4f,

        [EraType.Viking] = 0.16f,
        [EraType.Samurai] = 0.16f,
        [EraType.Cowboy] = 0.28f,
        [EraType.Modern] = 0.2f,
        [EraType.Mafia] = 0.24f,

        [EraType.Maya] = 0.18f,
        [EraType.Magic] = 0.28f,
        [EraType.Cyberpunk] = 0.4f,
        [EraType.Space] = 0.04f,
    };

    private readonly float _growth = runs.Select(static run => run.Growth).Order().ElementAt(runs.Count / 2);
    private readonly int _firstLevel = runs.Min(static run => run.Level);
    private readonly int _lastLevel = runs.Max(static run => run.Level);
    private readonly (float Slope, float Offset) _line = FitLine([.. runs.Select(static run => (MathF.Log(run.Level), MathF.Log(run.Damage)))]);

    /// <param name="file">The text of the level file. All but the health stays as it is, even the order of the fields.</param>
    /// <returns>The new text.</returns>
    public string Apply(string file, int level)
    {
        var records = FlatJson.Read<LevelSpawnData>(file).SpawnDatas;
        float end = records.Where(static record => record is not LevelEndEnemySpawnData).Max(static record => record.position.Z);
        var json = JsonNode.Parse(file)!;
        foreach (var (record, fields) in records.Zip(json[nameof(LevelSpawnData.SpawnDatas)]!.AsArray()))
        {
            float damage = GetDamage(level) * MathF.Pow(_growth, record.position.Z / end - 1);
            double health = Round(share * GetToughness(record) * damage);
            switch (record)
            {
                case ContactEnemySpawnData:
                    fields![nameof(ContactEnemySpawnData.Health)] = (long)health;
                    break;
                case EnemySpawnData:
                    fields![nameof(EnemySpawnData.EnemyHealth)] = (int)health;
                    break;
            }
        }

        return json.ToJsonString();
    }

    public override string ToString() =>
        $"{runs.Count} runs, damage {GetDamage(_firstLevel):0} on level {_firstLevel} to {GetDamage(_lastLevel):0} on level {_lastLevel}, growth {_growth:0.0}";

    /// <summary>The health of a kind of enemy, as a share of the strongest.</summary>
    private static float GetToughness(SpawnData enemy) => enemy switch
    {
        DungeonKamikazeEnemySpawnData => 0.08f, // must fall before they arrive
        EnemySpawnData => 0.5f,
        { position.X: 0 } => 0.7f, // are harder to avoid
        { scale.X: > 1 } => 5, // only fall to a crowd that aims early
        _ => 1,
    };

    /// <summary>The damage at the end of the road. Levels that no run reached are as hard as the nearest that one did.</summary>
    private float GetDamage(int level) => MathF.Exp(_line.Offset + _line.Slope * MathF.Log(Math.Clamp(level, _firstLevel, _lastLevel)));

    /// <summary>Least squares.</summary>
    private static (float Slope, float Offset) FitLine((float X, float Y)[] points)
    {
        float x = points.Average(static point => point.X);
        float y = points.Average(static point => point.Y);
        float variance = points.Sum(point => (point.X - x) * (point.X - x));
        float slope = variance > 0 ? points.Sum(point => (point.X - x) * (point.Y - y)) / variance : 0;
        return (slope, y - slope * x);
    }

    /// <summary>To two digits, or to a whole number if it is small.</summary>
    private static double Round(double health)
    {
        double unit = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(health)) - 1));
        return Math.Max(1, Math.Round(health / unit) * unit);
    }
}
