using Game.Core;

namespace Game.Progression;

/// <summary>Starts missions and keeps their progress up to date.</summary>
public sealed class MissionManager : Singleton<MissionManager>
{
    public event Action<Mission>? OnMissionCompleted;

    /// <summary>Resumes the missions that were running when the game was closed.</summary>
    public void Init()
    {
        EventChannels.EraCompleted.OnValueChanged += SetAllMissionsProgression;
        GetAllActiveMissions().ForEach(static mission => mission.Initialize());
    }

    public List<Mission> GetAllActiveMissions() => MissionContainer.Current.Missions.FindAll(static mission => mission.IsActive && !mission.IsComplete);

    public void SetAllMissionsProgression() => GetAllActiveMissions().ForEach(static mission => mission.TryCompleteMission());

    /// <summary>Starts and returns the first mission that isn't complete; null if all are.</summary>
    public Mission? ActivateSequentialMissions(IEnumerable<Mission> missions) =>
        missions.FirstOrDefault(static mission => !mission.IsComplete) is { } next ? ActivateMission(next) : null;

    internal void ReportCompleted(Mission mission) => OnMissionCompleted?.Invoke(mission);

    public Mission ActivateMission(Mission mission)
    {
        if (!mission.IsActive)
        {
            mission.Data.isActive = true;
            mission.SetStartValue();
            mission.Cleanup();
            mission.Initialize();
        }

        return mission;
    }
}
