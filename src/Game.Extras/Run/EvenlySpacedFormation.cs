using System.Numerics;

namespace Game.Extras;

/// <summary>Evenly spaced positions on a circle or arc whose radius grows with the count.</summary>
public sealed class EvenlySpacedFormation : FormationBase
{
    public int MaxAmountToReachRadius = 10;
    public float RadiusAtMaxAmount = 1;

    /// <summary>Start and end angle, as fractions of a full turn.</summary>
    public Vector2 Arc = new(0, 1);
    public Vector3 Origin;

    public override List<Vector3> CalculatePositions()
    {
        float radius = RadiusAtMaxAmount * Math.Clamp((Count - 1) / (float)MaxAmountToReachRadius, 0, 1);
        bool isFullTurn = Vector2.DistanceSquared(Arc, new(0, 1)) < 1e-10f;
        int steps = isFullTurn || Count == 1 ? Count : Count - 1;
        var positions = new List<Vector3>();
        for (int i = 0; i < Count; i++)
        {
            float angle = MathF.Tau * float.Lerp(Arc.X, Arc.Y, Math.Clamp(i / (float)steps, 0, 1));
            var position = Origin + new Vector3(radius * MathF.Cos(angle), 0, radius * MathF.Sin(angle));
            positions.Add(position + GetNoise(position));
        }

        return positions;
    }
}
