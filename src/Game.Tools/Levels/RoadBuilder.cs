using System.Numerics;
using Game.Levels;

namespace Game.Tools;

/// <summary>Places objects along a straight road and produces a level file's data. Shared by all game modes.</summary>
internal class RoadBuilder
{
    /// <summary>Behind the player, so that the road's edge is never in view.</summary>
    private const float RoadStart = -20;

    /// <summary>Where the next object is placed, in metres from the player's start.</summary>
    public float Z { get; set; }

    protected List<SpawnData> Objects { get; } = [];

    /// <summary>Adds an object at <see cref="Z"/>. A record without a key is for the road object that it is named after.</summary>
    public T Add<T>(T data, float x, float scale = 1)
        where T : SpawnData
    {
        if (data.key.Length == 0)
        {
            data.key = data.GetType().Name.Replace("SpawnData", "");
        }

        data.position = new Vector3(MathF.Round(x, 2), 0, MathF.Round(Z, 2));
        data.scale = new Vector3(scale);
        Objects.Add(data);
        return data;
    }

    /// <summary>Chains the sections from <see cref="RoadStart"/> on.</summary>
    public LevelSpawnData Finish(params (SectionType Type, float End)[] sections)
    {
        var data = new LevelSpawnData { SpawnDatas = Objects };
        var start = new Vector3(0, 0, RoadStart);
        foreach (var (type, z) in sections)
        {
            var end = new Vector3(0, 0, MathF.Round(z, 2));
            data.RoadData.SectionDatas.Add(new SectionData { SectionType = type, StartNodePosition = start, EndNodePosition = end, SectionParentPosition = start });
            start = end;
        }

        return data;
    }
}
