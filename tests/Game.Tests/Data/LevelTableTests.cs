/*
 * Pins the arithmetic of level ranges and the ordering of progress. A range excludes its start and
 * includes its end: level 10 still has the value 2, level 11 has 3.
 */
using Game.Data;

namespace Game.Tests.Data;

public sealed class LevelTableTests
{
    /// <summary>
    /// Level 11 sums to 10 * 2 + 1 * 3 = 23.
    /// </summary>
    private static readonly List<IncreaseByLevelData> _sums = [new(0, 10, 2), new(10, 20, 3)];
    private static readonly List<IncreaseByLevelData> _factors = [new(0, 2, 2), new(2, 4, 3)];

    [Theory]
    [InlineData(0, 2, 0, 3, 4)]
    [InlineData(3, 2, 6, 6, 12)]
    [InlineData(6, 2, 12, 12, 324)]
    [InlineData(10, 2, 20, 20, 26244)]
    [InlineData(11, 3, 23, 23, 78732)]
    [InlineData(25, 2, 0, 3, 3.7657272e11f)]
    public void LevelRangesGiveValueSumAndProduct(int level, float value, float sum, float sumOrLast, float product)
    {
        Assert.Equal(value, IncreaseByLevelData.GetIncreaseValue(_sums, level));
        Assert.Equal(sum, IncreaseByLevelData.GetCumulativeValue(_sums, level, returnLastValueWhenMissing: false));
        Assert.Equal(sumOrLast, IncreaseByLevelData.GetCumulativeValue(_sums, level, returnLastValueWhenMissing: true));
        // Level 6 gives 2 * 2 * 3^4 = 324, as the last factor goes on past the table's end at 4.
        // The tolerance grows with the product, because large floats lie far apart.
        Assert.Equal(product, IncreaseByLevelData.GetMultiplyValue(_factors, level), product * 1e-6f);
    }

    [Fact]
    public void ProgressIsOrderedByTimelineEraAndLevel()
    {
        Assert.True(new TimeLineEraPair(1, 2, 3) < new TimeLineEraPair(1, 3, 1));
        Assert.True(new TimeLineEraPair(2, 1, 1) > new TimeLineEraPair(1, 9, 9));
        Assert.True(new TimeLineEraPair(1, 2, 3) >= new TimeLineEraPair(1, 2, 3));
        Assert.Equal(506447, new TimeLineEraPair().GetHashCode());
    }
}
