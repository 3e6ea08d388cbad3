using System.Numerics;

namespace Game.Player;

/// <summary>Hand-authored positions, one list per unit count.</summary>
public sealed class SetPositionFormation : FormationBase
{
    public List<List<Vector3>> PositionsList = [];

    public int MaximumPositionCount => PositionsList.Max(positions => positions.Count);

    public override List<Vector3> CalculatePositions() => PositionsList[Math.Min(Count - 1, PositionsList.Count - 1)];
}
