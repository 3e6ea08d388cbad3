using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Tools;

/// <summary>Places objects along a straight road and produces a level file's data. Shared by all game modes.</summary>
internal sealed class RoadBuilder(int seed)
{
    /// <summary>The road starts behind the player, so that its edge is never in view.</summary>
    public const float RoadStart = -20;

    private readonly List<SpawnData> _objects = [];

    public IReadOnlyList<SpawnData> Objects => _objects;

    public Rng Rng { get; } = new(seed);

    /// <summary>Where the next object is placed, in metres from the player's start.</summary>
    public float Z { get; set; }

    /// <summary>Adds an object at <see cref="Z"/>; its key follows from the record's type.</summary>
    public T Add<T>(T data, float x, float scale = 1)
        where T : SpawnData
    {
        data.key = data.GetType().Name.Replace("SpawnData", "").Replace("Dungeon", "") switch
        {
            "Gate" => nameof(StandardGate),
            var name => name,
        };
        data.position = new Vector3(MathF.Round(x, 2), 0, MathF.Round(Z, 2));
        data.scale = new Vector3(scale);
        _objects.Add(data);
        return data;
    }

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Rng.NextInt(choices.Count)];

    /// <summary>Chains the sections from <see cref="RoadStart"/> on.</summary>
    public LevelSpawnData Finish(params (SectionType Type, float End)[] sections)
    {
        var data = new LevelSpawnData { SpawnDatas = [.. _objects] };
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
