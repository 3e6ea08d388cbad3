using Engine;
using Game.Core;

namespace Game.Progression;

[Table]
[WarmUp("progression/missions")]
public sealed class MissionContainer
{
    public List<Mission> Missions = [];

    public static MissionContainer Current => Tables.Get<MissionContainer>("progression/missions");

    public Mission? Find(string id) => Missions.Find(mission => mission.Id == id);
}
