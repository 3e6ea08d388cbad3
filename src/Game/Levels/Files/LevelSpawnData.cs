using System.Numerics;
using Game.Core;

namespace Game.Levels;

/// <summary>The root object of a level file.</summary>
[WarmUp]
public sealed class LevelSpawnData
{
    /// <summary>The player's start position and rotation.</summary>
    public SpawnData PlayerSpawnData = new();
    public RoadData RoadData = new();
    public List<SpawnData> SpawnDatas = [];

    /// <summary>Converts everything that grows from era to era to another era's scale.</summary>
    public void ScaleGates(float factor) => SpawnDatas.ForEach(record => record.ScaleGate(factor));

    public void Rescale(float factor)
    {
        if (factor != 1)
        {
            SpawnDatas.ForEach(record => record.Rescale(factor));
        }
    }
}

public sealed class RoadData
{
    public List<SectionData> SectionDatas = [];
}

public sealed class SectionData
{
    public SectionType SectionType;
    public Vector3 StartNodePosition;
    public Vector3 EndNodePosition;
    public Vector3 SectionParentPosition;
}
