using Engine;

namespace Game.Levels;

/// <summary>The looks that the roads of every era take in turn.</summary>
[Table]
public sealed class RoadLooks
{
    public List<RoadLook> Looks = [];

    public static RoadLooks Current => Tables.Get<RoadLooks>("levels/road_looks");

    /// <param name="level">The number of the level file, so that a road looks the same whenever it is played.</param>
    public RoadLook Get(int level) => Looks[(level - 1) % Looks.Count];
}
