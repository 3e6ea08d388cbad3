using Game.Data;

namespace Game.Levels;

internal static class IncreaseByLevelExtensions
{
    /// <summary>Returns a copy of the rows with every value multiplied.</summary>
    public static List<IncreaseByLevelData> ScaledBy(this IEnumerable<IncreaseByLevelData> rows, float factor) =>
        rows.Select(row => new IncreaseByLevelData { minLevel = row.minLevel, maxLevel = row.maxLevel, value = row.value * factor }).ToList();
}
