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
