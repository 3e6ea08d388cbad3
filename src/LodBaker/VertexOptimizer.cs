using System.Numerics;

namespace LodBaker;

/// <summary>Lets the remaining triangles of a draft make up for those that were removed.</summary>
internal sealed class Refiner(Draft draft, Picture[] pictures)
{
    private static readonly Vector3[] _directions =
        [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    private readonly List<int> _changed = [];

    /// <summary>Gives each vertex the colour that its surroundings have on average in the original.</summary>
    public void AdjustColors()
    {
        var corrections = new Vector4[draft.Corners.Length];
        float[] weights = new float[corrections.Length];
        Array.ForEach(pictures, picture => picture.AddCorrections(corrections, weights));
        var vertices = Enumerable.Range(0, corrections.Length).Where(corner => draft.Exists(corner / 3)).GroupBy(corner => draft.Corners[corner]);
        foreach (var vertex in vertices.ToList())
        {
            float weight = vertex.Sum(corner => weights[corner]);
            if (weight > 0)
            {
                var correction = vertex.Aggregate(Vector4.Zero, (sum, corner) => sum + corrections[corner]) / weight;
                var color = Vector4.Clamp(vertex.Key.Color + correction, Vector4.Zero, new(255));
                foreach (int corner in vertex)
                {
                    draft.Corners[corner].Color = color with { W = 255 };
                }
            }
        }

        Array.ForEach(pictures, picture => picture.Show(draft));
    }

    /// <summary>Moves each point by a small step if that makes the pictures better.</summary>
    /// <param name="distance">In the model's units.</param>
    public void MovePoints(float distance)
    {
        for (int point = 0; point < draft.Points.Length; point++)
        {
            if (draft.TrianglesAround(point).Count > 0)
            {
                Array.ForEach(_directions, direction => TryMove(point, direction * distance));
            }
        }
    }

    private void TryMove(int point, Vector3 offset)
    {
        _changed.Clear();
        _changed.AddRange(draft.TrianglesAround(point));
        var before = draft.Points[point];
        draft.Points[point] = before with { Position = before.Position + offset };
        if (IsMoveBetter(point))
        {
            Array.ForEach(pictures, picture => picture.MeasureMove(point, _changed, keep: true));
        }
        else
        {
            draft.Points[point] = before;
        }
    }

    private bool IsMoveBetter(int point)
    {
        float sum = 0;
        for (int i = 0; i < pictures.Length && (i < pictures.Length / 3 || sum < 0); i++)
        {
            sum += pictures[i].MeasureMove(point, _changed, keep: false);
        }

        return sum < 0;
    }
}
