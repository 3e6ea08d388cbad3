using System.Globalization;

namespace Game;

/// <summary>Talents take time to be researched.</summary>
public sealed class ResearchController
{
    private static List<ResearchPersistentData> Researches =>
        DataManager.Instance.GetSaveableData<TalentSystemPersistentData>().ResearchSystemData.CurrentResearches;

    /// <summary>What runs for a talent, in any queue.</summary>
    public bool TryGetResearch(SerializableGuid talentKey, out ResearchPersistentData research)
    {
        research = Researches.Find(candidate => candidate.Status == ResearchStatus.Active && candidate.TalentKey == talentKey)!;
        return research != null;
    }

    /// <summary>It ends earlier, perhaps now.</summary>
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
