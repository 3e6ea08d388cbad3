using Engine;

namespace Game.Progression;

[Table]
public sealed class MissionContainer
{
    public List<Mission> Missions = [];

    public static MissionContainer Current => Tables.Get<MissionContainer>("progression/missions");

    public Mission? Find(string id) => Missions.Find(mission => mission.Id == id);
}
