using Game.Core;
using Game.Data;

namespace Game.Progression;

/// <summary>Save section: mission progress.</summary>
public sealed class MissionPersistent : SaveableData
{
    public List<MissionData> MissionDatas = [];

    public override string DataKey => "mission_save";
}

public sealed class MissionData
{
    public SerializableGuid Key;

    /// <summary>The mission is complete at 1 or above.</summary>
    public float progress;
    public bool isActive;
    public float progressStartValue;
}
