using System.Globalization;
using Game.Core;
using Game.Data;

namespace Game.Progression;

/// <summary>Manages timed talent research.</summary>
public sealed class ResearchController
{
    private static List<ResearchPersistentData> Researches =>
        DataManager.Instance.GetSaveableData<TalentSystemPersistentData>().ResearchSystemData.CurrentResearches;

    /// <summary>Finds the talent's active research in any queue.</summary>
    public bool TryGetResearch(SerializableGuid talentKey, out ResearchPersistentData research)
    {
        research = Researches.Find(candidate => candidate.Status == ResearchStatus.Active && candidate.TalentKey == talentKey)!;
        return research != null;
    }

    /// <summary>Moves the end time earlier and completes the research if that time has passed.</summary>
    public void SpeedUpResearch(ResearchPersistentData research, float seconds)
    {
        VaskLogger.Log($"Research speeding up: {seconds.ToString(CultureInfo.InvariantCulture)} seconds.", LogCategoryType.Talents);
        research.EndTime = research.EndTime.AddSeconds(-seconds);
        if (research.EndTime <= AppManager.Instance.TimeService.GetTimeUtc)
        {
            research.Status = ResearchStatus.Completed;
        }
    }
}
