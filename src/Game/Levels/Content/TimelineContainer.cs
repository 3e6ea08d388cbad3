using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Levels;

/// <summary>All timelines, in play order. The last one repeats for ever, harder each time.</summary>
public sealed class TimelineContainer
{
    private readonly List<Timeline> _timelines;
    private readonly Dictionary<int, Timeline> _repetitions = [];
    private readonly EraBuilder _builder;

    internal TimelineContainer(EraBuilder builder) => (_builder, _timelines) = (builder, builder.Build());

    public int TotalTimelineCount => _timelines.Count;

    public int TotalEraCountInTimelines => GetEraGlobalIndex(-1, _timelines.Count);

    public List<Timeline> GetActiveTimelineList() => _timelines;

    public Timeline GetTimelineByIndex(int index)
    {
        int repetition = index - _timelines.Count + 1;
        if (repetition <= 0)
        {
            return _timelines.GetItemInRange(index);
        }

        return _repetitions.TryGetValue(repetition, out var timeline) ? timeline : _repetitions[repetition] = _builder.BuildRepetition(repetition);
    }

    /// <summary>The era's 1-based index across all timelines. Indices past the end treat the last timeline as repeating.</summary>
    public int GetEraGlobalIndex(int eraIndex, int timelineIndex)
    {
        int number = eraIndex + 1;
        for (int i = 0; i < timelineIndex; i++)
        {
            number += _timelines.GetItemInRange(i).TotalEraCount;
        }

        return number;
    }

    public int GetEraGlobalIndex(EraType eraType)
    {
        int number = 0;
        foreach (var timeline in _timelines)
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
        foreach (var timeline in _timelines)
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
