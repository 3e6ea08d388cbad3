using System.Numerics;

namespace Game.Player;

/// <summary>Ranks of positions that grow from the middle outwards, into a column along the road.</summary>
public sealed class ColumnFormation : FormationBase
{
    /// <summary>Metres between neighbours of one rank (X) and between ranks (Y).</summary>
    public Vector2 Spacing = new(0.72f, 0.62f);

    /// <summary>Metres from the middle to the outermost position of a full rank.</summary>
    public float MaxX = 1.8f;

    /// <summary>The column's length, as a multiple of its width.</summary>
    public float Stretch = 2;

    /// <summary>The radius within which a crowd touches things, when empty (X) and when every slot is filled (Y).</summary>
    public Vector2 Radius = new(0.9f, 1.7f);

    /// <summary>The size of the bodies in a crowd when empty (X) and when every slot is filled (Y). Small ones leave the road ahead in view.</summary>
    public Vector2 BodySize = Vector2.One;

    public override List<Vector3> CalculatePositions()
    {
        var positions = new List<Vector3>();
        int ranks = Count;
        int files = (int)MathF.Ceiling(MaxX / Spacing.X);
        for (int rank = -ranks; rank <= ranks; rank++)
        {
            float shift = rank % 2 == 0 ? 0 : Spacing.X / 2; // every second rank fills the gaps of the one before
            for (int file = -files - 1; file <= files; file++)
            {
                positions.Add(new Vector3(file * Spacing.X + shift, 0, rank * Spacing.Y));
            }
        }

        return [.. positions.Where(position => MathF.Abs(position.X) < MaxX + 0.01f).OrderBy(DistanceFromMiddle).Take(Count)];
    }

    private float DistanceFromMiddle(Vector3 position) => new Vector2(position.X, position.Z / Stretch).LengthSquared();
}
