using Engine;

namespace Game;

/// <summary>Values by level that several tables share, by name.</summary>
[Table]
public sealed class LevelTable
{
    public List<IncreaseByLevelData> Rows = [];

    /// <summary>Rows begin at 0, touch each other and go on beyond every level; else look-ups fall back to values that nobody meant.</summary>
    public static bool IsWhole(List<IncreaseByLevelData> rows)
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
