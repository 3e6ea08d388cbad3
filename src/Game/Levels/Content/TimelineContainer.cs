using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Levels;

/// <summary>All timelines, in play order. The last one repeats for ever.</summary>
public sealed class TimelineContainer(List<Timeline> timelines)
{
    public int TotalTimelineCount => timelines.Count;

    public int TotalEraCountInTimelines => GetEraGlobalIndex(-1, timelines.Count);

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

    public int GetEraGlobalIndex(EraType eraType)
    {
        int number = 0;
        foreach (var timeline in timelines)
        {
            foreach (var era in timeline.Eras)
            {
                number++;
                if (era.EraType == eraType)
                {
                    return number;
                }
            }
        }

        throw ReportMissing(eraType);
    }

    /// <summary>Returns the first era of the given type.</summary>
    public Era GetEraByType(EraType eraType) => GetEraByGlobalIndex(GetEraGlobalIndex(eraType) - 1, loopList: false);

    /// <param name="globalEraIndex">Zero-based.</param>
    /// <param name="loopList">True to wrap around past the end; false to clamp to the last era.</param>
    public Era GetEraByGlobalIndex(int globalEraIndex, bool loopList)
    {
        int count = TotalEraCountInTimelines;
        int index = globalEraIndex < count ? globalEraIndex : loopList ? globalEraIndex % count : count - 1;
        foreach (var timeline in timelines)
        {
            if (index < timeline.TotalEraCount)
            {
                return timeline.Eras[index];
            }

            index -= timeline.TotalEraCount;
        }

        throw new InvalidOperationException("There are no eras.");
    }

    /// <summary>A method of its own, because its closure would be allocated on every lookup.</summary>
    private static InvalidOperationException ReportMissing(EraType eraType)
    {
        Log.Write($"{eraType} not be fount at any timeline!");
        var missing = new InvalidOperationException("Couldn't get era global index");
        CrashReportIntegrationManager.Instance.InvokeCrashReportAction(() => CrashReportLogger.LogCustomException(missing));
        return missing;
    }
}
