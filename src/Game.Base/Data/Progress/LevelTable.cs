using Engine;

namespace Game.Data;

/// <summary>A named level table that other tables can reference.</summary>
[Table]
public sealed class LevelTable
{
    public List<IncreaseByLevelData> Rows = [];

    /// <summary>
    /// True if the rows start at 0, have no gaps and reach the highest level. Gaps would make lookups use fallback values.
    /// </summary>
    public static bool CoversAllLevels(List<IncreaseByLevelData> rows)
    {
        const int HighestLevel = 100_000;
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
