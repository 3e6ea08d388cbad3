using Engine;

namespace Game.Levels;

/// <summary>The looks that the roads of every era take in turn.</summary>
[Table]
public sealed class RoadLooks
{
    /// <summary>Each era begins this many rows after the one before, so that no two eras in succession have the same order.</summary>
    private const int RowsPerEra = 3;

    public List<RoadLook> Looks = [];

    public static RoadLooks Current => Tables.Get<RoadLooks>("levels/road_looks");

    /// <summary>An era opens in its own colours. A failed level of a hard era is repeated in the look that it had.</summary>
    /// <param name="run">Of the era, counted from 0.</param>
    /// <param name="era">Counted from 1 through all timelines.</param>
    public RoadLook Get(int run, int era) => run == 0 ? RoadLook.Noon : Looks[(run - 1 + (era - 1) * RowsPerEra) % Looks.Count];
}
