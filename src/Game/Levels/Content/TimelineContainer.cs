using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>All timelines, in play order. The last one repeats for ever.</summary>
public sealed class TimelineContainer(List<Timeline> timelines)
{
    /// <summary>Those of all timelines.</summary>
    public List<Era> Eras { get; } = [.. timelines.SelectMany(static timeline => timeline.Eras)];

    public List<Timeline> GetActiveTimelineList() => timelines;

    public Timeline GetTimelineByIndex(int index) => timelines.GetItemInRange(index);

    /// <summary>The era's 1-based index across all timelines. Indices past the end treat the last timeline as repeating.</summary>
    public int GetEraGlobalIndex(int eraIndex, int timelineIndex)
    {
        int number = eraIndex + 1;
        for (int i = 0; i < timelineIndex; i++)
        {
            number += timelines.GetItemInRange(i).TotalEraCount;
        }

        return number;
    }

    public Era GetEraByType(EraType eraType)
    {
        foreach (var era in Eras)
        {
            if (era.EraType == eraType)
            {
                return era;
            }
        }

        var missing = new InvalidOperationException("Couldn't get era global index");
        VaskLogger.LogException($"{eraType} not be fount at any timeline!", missing);
        throw missing;
    }

    /// <param name="globalEraIndex">Zero-based.</param>
    /// <param name="loopList">True to wrap around past the end; false to clamp to the last era.</param>
    public Era GetEraByGlobalIndex(int globalEraIndex, bool loopList) =>
        loopList ? Eras[globalEraIndex % Eras.Count] : Eras[Math.Min(globalEraIndex, Eras.Count - 1)];
}

/// <summary>A sequence of eras.</summary>
public sealed class Timeline
{
    public float RankXpReward = 250;
    public List<Era> Eras = [];

    public int TotalEraCount => Eras.Count;

    public Era GetEra(int index) => Eras.GetItemInRange(index);

    public Era GetLastEra() => Eras[^1];

    public bool IsLastEra(Era era) => Eras[^1] == era;
}
