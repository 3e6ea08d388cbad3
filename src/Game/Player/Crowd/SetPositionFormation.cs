using System.Numerics;

namespace Game;

/// <summary>Places set by hand, for each number of fighters.</summary>
public sealed class SetPositionFormation : FormationBase
{
    public List<List<Vector3>> PositionsList = [];

    public int MaximumPositionCount => PositionsList.Max(positions => positions.Count);

    public override List<Vector3> CalculatePositions() => PositionsList[Math.Min(Count - 1, PositionsList.Count - 1)];
}
