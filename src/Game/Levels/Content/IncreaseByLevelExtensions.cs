using Game.Data;

namespace Game.Levels;

internal static class IncreaseByLevelExtensions
{
    /// <summary>Returns a copy of the rows with every value multiplied.</summary>
    public static List<IncreaseByLevelData> ScaledBy(this IEnumerable<IncreaseByLevelData> rows, float factor) =>
        rows.Select(row => new IncreaseByLevelData { minLevel = row.minLevel, maxLevel = row.maxLevel, value = row.value * factor }).ToList();

    /// <summary>Returns price rows that begin behind the given level. The levels below cost one to two times the first row's value.</summary>
    public static List<IncreaseByLevelData> StartingAfter(this List<IncreaseByLevelData> rows, int level) => level == 0
        ? rows
        :
        [
            new IncreaseByLevelData(-level, level, rows[0].value / level),
            .. rows.Select(row => new IncreaseByLevelData(row.minLevel + level, row.maxLevel + level, row.value)),
        ];
}
