/*
 * Tunes the colours and positions of a mesh in place, without adding or removing triangles.
 * AdjustColors collects corrections from all images and then renders them anew, while MovePoints
 * tries steps one by one and updates only the triangles around the point. Both expect the
 * comparisons to show the mesh as it is, and leave them so.
 */
using System.Numerics;

namespace LodBaker;

/// <summary>Lets the remaining triangles of a mesh make up for those that were removed.</summary>
internal sealed class VertexOptimizer(EditableMesh mesh, ImageComparison[] comparisons)
{
    private static readonly Vector3[] _directions =
        [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    private readonly List<int> _changed = [];

    /// <summary>Gives each vertex the colour that its surroundings have on average in the original.</summary>
    public void AdjustColors()
    {
        var corrections = new Vector4[mesh.Corners.Length];
        float[] weights = new float[corrections.Length];
        Array.ForEach(comparisons, comparison => comparison.AddCorrections(corrections, weights));
        // Corners with the same point and colour are treated as one vertex and keep a common
        // colour.
        var vertices = Enumerable.Range(0, corrections.Length).Where(corner => mesh.Exists(corner / 3)).GroupBy(corner => mesh.Corners[corner]);
        foreach (var vertex in vertices.ToList())
        {
            float weight = vertex.Sum(corner => weights[corner]);
            // Zero means that no image shows the vertex; its colour stays, as there is nothing to
            // average.
            if (weight > 0)
            {
                // The corrections are already multiplied by their weights: sums of 30 and 10 with
                // weights of 2 each give 10.
                var correction = vertex.Aggregate(Vector4.Zero, (sum, corner) => sum + corrections[corner]) / weight;
                var color = Vector4.Clamp(vertex.Key.Color + correction, Vector4.Zero, new(255));
                foreach (int corner in vertex)
                {
                    mesh.Corners[corner].Color = color with { W = 255 };
                }
            }
        }

        Array.ForEach(comparisons, comparison => comparison.Render(mesh));
    }

    /// <summary>Moves each point by a small step if that makes the mesh look more like the original.</summary>
    /// <param name="distance">In the model's units.</param>
    public void MovePoints(float distance)
    {
        for (int point = 0; point < mesh.Points.Length; point++)
        {
            if (mesh.TrianglesAround(point).Count > 0)
            {
                // An accepted step is the start for the next direction, so one call can move a
                // point along several axes.
                Array.ForEach(_directions, direction => TryMove(point, direction * distance));
            }
        }
    }

    private void TryMove(int point, Vector3 offset)
    {
        _changed.Clear();
        _changed.AddRange(mesh.TrianglesAround(point));
        var before = mesh.Points[point];
        // The mesh has to change first, because MeasureMove projects the point from it. After a
        // rejected trial only the mesh needs resetting.
        mesh.Points[point] = before with { Position = before.Position + offset };
        if (IsMoveBetter(point))
        {
            Array.ForEach(comparisons, comparison => comparison.MeasureMove(point, _changed, keep: true));
        }
        else
        {
            mesh.Points[point] = before;
        }
    }

    private bool IsMoveBetter(int point)
    {
        float sum = 0;
        // The first third of the images is measured in any case, the rest only while the sum is
        // negative. With 12 images, a move that isn't better after four is given up.
        for (int i = 0; i < comparisons.Length && (i < comparisons.Length / 3 || sum < 0); i++)
        {
            sum += comparisons[i].MeasureMove(point, _changed, keep: false);
        }

        return sum < 0;
    }
}
