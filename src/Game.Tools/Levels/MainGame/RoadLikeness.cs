using Game.Levels;

namespace Game.Tools;

/// <summary>Compares roads by the order of their objects. Left and right make no difference.</summary>
internal sealed class RoadLikeness
{
    private const float RowLength = 6;
    private const float OlderShare = 0.3f; // how much the likeness to roads before the last one counts

    private readonly List<string> _rows;

    public RoadLikeness(LevelSpawnData data) => _rows = data.SpawnDatas
        .Where(static record => record is not LevelEndEnemySpawnData)
        .GroupBy(static record => MathF.Round(record.position.Z / RowLength))
        .OrderBy(static row => row.Key)
        .Select(static row => string.Join(' ', row.Select(static record => record.key).Order()))
        .ToList();

    /// <summary>From 0 for nothing in common with the roads before to about 1 for the same road as the last one.</summary>
    public float To(List<RoadLikeness> earlier) =>
        earlier.Count == 0 ? 0 : To(earlier[^1]) + OlderShare * earlier.SkipLast(1).Select(To).DefaultIfEmpty().Max();

    /// <summary>The share of rows that both have in the same order.</summary>
    public float To(RoadLikeness other)
    {
        var common = new int[_rows.Count + 1, other._rows.Count + 1];
        for (int i = 1; i <= _rows.Count; i++)
        {
            for (int j = 1; j <= other._rows.Count; j++)
            {
                common[i, j] = _rows[i - 1] == other._rows[j - 1] ? common[i - 1, j - 1] + 1 : Math.Max(common[i - 1, j], common[i, j - 1]);
            }
        }

        return 2f * common[_rows.Count, other._rows.Count] / (_rows.Count + other._rows.Count);
    }
}
