using Game.Data;

namespace Game.Tools;

/// <summary>Checks the rows by which tables give a value to each level.</summary>
internal static class LevelRows
{
    private const int HighestLevel = 100_000;

    /// <summary>
    /// True if the rows start at 0, have no gaps and reach the highest level. Gaps would make lookups use fallback values.
    /// </summary>
    public static bool CoverAllLevels(List<IncreaseByLevelData> rows)
    {
        int end = 0;
        foreach (var row in rows)
        {
            if (row.minLevel != end || row.maxLevel <= end)
            {
                return false;
            }

            end = row.maxLevel;
        }

        return end >= HighestLevel;
    }
}
