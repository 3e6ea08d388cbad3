using Game.Core;
using Game.Data;

namespace Game.Progression;

/// <summary>Save section: mission progress.</summary>
public sealed class MissionPersistent : SaveableData
{
    public List<MissionData> MissionDatas = [];

    public static MissionPersistent Current => DataManager.Instance.GetSaveableData<MissionPersistent>();

    public override string DataKey => "mission_save";

    /// <summary>Creates the record on first use.</summary>
    public MissionData GetMissionData(SerializableGuid key)
    {
        foreach (var data in MissionDatas)
        {
            if (data.Key == key)
            {
                return data;
            }
        }

        MissionDatas.Add(new() { Key = key });
        return MissionDatas[^1];
    }
}

public sealed class MissionData
{
    public SerializableGuid Key;

    /// <summary>The mission is complete at 1 or above.</summary>
    public float progress;
    public bool isActive;
    [ValidRange(float.MinValue)] public float progressStartValue;
}
