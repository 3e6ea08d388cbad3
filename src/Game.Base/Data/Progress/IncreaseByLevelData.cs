namespace Game.Data;

/// <summary>A row of a level table, covering minLevel (exclusive) to maxLevel (inclusive).</summary>
public class IncreaseByLevelData<T>
{
    [ValidRange(-1)] public int minLevel;
    [ValidRange(0, int.MaxValue)] public int maxLevel;
    public T value = default!;

    /// <summary>The value of the row that covers the level, else the first row's.</summary>
    public static T GetIncreaseValue(List<IncreaseByLevelData<T>> rows, int level) =>
        IndexOf(rows, level) is >= 0 and var index && rows[index].value is { } value ? value : rows[0].value;

    protected static int IndexOf<TRow>(List<TRow> rows, int level)
        where TRow : IncreaseByLevelData<T>
    {
        for (int i = 0; i < rows.Count; i++)
        {
            if (rows[i].minLevel < level && level <= rows[i].maxLevel)
            {
                return i;
            }
        }

        return -1;
    }
}

/// <inheritdoc/>
public sealed class IncreaseByLevelData : IncreaseByLevelData<float>
{
    public IncreaseByLevelData()
    {
    }

    public IncreaseByLevelData(int minLevel, int maxLevel, float value) =>
        (this.minLevel, this.maxLevel, this.value) = (minLevel, maxLevel, value);

    /// <summary>The value of the row that covers the level, else the first row's.</summary>
    public static float GetIncreaseValue(List<IncreaseByLevelData> rows, int level) => rows[Math.Max(0, IndexOf(rows, level))].value;

    /// <summary>The sum of the values of all levels up to this one.</summary>
    /// <param name="returnLastValueWhenMissing">For a level that no row covers: true returns the last row's value, false returns 0.</param>
    public static float GetCumulativeValue(List<IncreaseByLevelData> rows, int level, bool returnLastValueWhenMissing)
    {
        int index = IndexOf(rows, level);
        if (index < 0)
        {
            return returnLastValueWhenMissing && rows.Count > 0 ? rows[^1].value : 0;
        }

        float sum = 0;
        for (int i = 0; i < index; i++)
        {
            sum += rows[i].value * (rows[i].maxLevel - rows[i].minLevel);
        }

        return sum + rows[index].value * (level - rows[index].minLevel);
    }

    /// <summary>The product of the factors of all levels up to this one. The last row's factor repeats indefinitely.</summary>
    public static float GetMultiplyValue(List<IncreaseByLevelData> rows, int level)
    {
        if (rows.Count == 0)
        {
            return 0;
        }

        int index = IndexOf(rows, level);
        index = index < 0 ? rows.Count - 1 : index;
        float product = 1;
        for (int i = 0; i < index; i++)
        {
            product *= Power(rows[i].value, rows[i].maxLevel - rows[i].minLevel);
        }

        return product * Power(rows[index].value, level - rows[index].minLevel);
    }

    // Math.Pow instead of a loop: a row can span 100,000 levels.
    private static float Power(float factor, int times) => times > 0 ? (float)Math.Pow(factor, times) : 1;
}
