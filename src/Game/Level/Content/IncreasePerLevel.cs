namespace Game;

internal static class IncreasePerLevel
{
    /// <summary>The same rows with their values multiplied.</summary>
    public static List<IncreaseByLevelData> Times(this IEnumerable<IncreaseByLevelData> rows, float factor) =>
        rows.Select(row => new IncreaseByLevelData { minLevel = row.minLevel, maxLevel = row.maxLevel, value = row.value * factor }).ToList();
}
