namespace Game;

/// <summary>How far each mission has come.</summary>
public sealed class MissionPersistent : SaveableData
{
    public List<MissionData> MissionDatas = [];

    public override string DataKey => "mission_save";
}

public sealed class MissionData
{
    public SerializableGuid Key;

    /// <summary>Complete from 1 on.</summary>
    public float progress;
    public bool isActive;
    public float progressStartValue;
}
