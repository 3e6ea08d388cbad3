/*
 * Simplifies a mesh greedily by trying changes and measuring what they do to a set of images. A
 * trial saves the corners of the affected triangles, changes only those corners, asks the
 * comparisons for the growth of the error, and restores them. An accepted change is then made for
 * good and measured once more with keep set, so that the comparisons follow the mesh. They must
 * already show this mesh when work starts. All trials share the same two lists, so an instance
 * can't work on several threads at once.
 */
namespace LodBaker;

/// <summary>Takes triangles away from a mesh, the least visible first.</summary>
internal sealed class MeshSimplifier
{
    /// <summary>A single triangle is only removed if it is hardly seen, or it would leave a hole.</summary>
    private const float HiddenShare = 0.01f;

    private readonly EditableMesh _mesh;
    private readonly ImageComparison[] _comparisons;
    private readonly float _maxError, _maxErrorPerChange;
    /// <summary>
    /// Cheapest first. Entries aren't updated when the mesh changes, so a cost is only a guess
    /// until CollapseEdges computes it again.
    /// </summary>
    private readonly PriorityQueue<(int From, int To), float> _collapses = new();
    private readonly List<int> _changed = [];
    /// <summary>
    /// Three corners for each entry of _changed, in the same order.
    /// </summary>
    private readonly List<EditableMesh.Corner> _saved = [];

    /// <param name="maxError">What a triangle is worth: the error that may replace it in the mean image.</param>
    /// <param name="maxErrorPerChange">How much worse a single change may make any of the images.</param>
    public MeshSimplifier(EditableMesh mesh, ImageComparison[] comparisons, float maxError, float maxErrorPerChange)
    {
        (_mesh, _comparisons) = (mesh, comparisons);
        (_maxError, _maxErrorPerChange) = (maxError, maxErrorPerChange);
    }

    public void RemoveHiddenTriangles()
    {
        for (int triangle = 0; triangle < _mesh.Corners.Length / 3; triangle++)
        {
            if (_mesh.Exists(triangle))
            {
                TryRemove([triangle], HiddenShare * _maxError);
            }
        }
    }

    /// <summary>Removes whole connected parts, such as a buckle, which can't shrink step by step without looking worse on the way.</summary>
    public void RemoveParts()
    {
        var seen = new HashSet<int>();
        for (int triangle = 0; triangle < _mesh.Corners.Length / 3; triangle++)
        {
            if (_mesh.Exists(triangle) && !seen.Contains(triangle))
            {
                var part = FindPart(triangle);
                // Rejected parts are marked too, so that each part is tried once and not once per
                // triangle.
                seen.UnionWith(part);
                TryRemove(part, _maxError);
            }
        }
    }

    public void CollapseEdges()
    {
        for (int point = 0; point < _mesh.Points.Length; point++)
        {
            foreach (int neighbour in NeighboursOf(point))
            {
                // One direction only; the opposite one is added when the loop reaches the
                // neighbour.
                AddCollapse(point, neighbour);
            }
        }

        while (_collapses.TryDequeue(out var collapse, out float expected))
        {
            // If the two points no longer share a triangle, the cost is infinite and the entry is
            // dropped below.
            float cost = CostOf(collapse.From, collapse.To); // earlier collapses may have changed it
            // Expected 0.2, now 0.5: with 0.3 next in the queue, this one goes back to wait its
            // turn; with 0.6 next, it is still the cheapest and is done at once.
            if (cost > expected && _collapses.TryPeek(out _, out float next) && cost > next)
            {
                AddCollapse(collapse.From, collapse.To, cost);
            }
            else if (cost <= _maxError)
            {
                Collapse(collapse.From, collapse.To);
            }
        }
    }

    private void Collapse(int from, int to)
    {
        _changed.Clear();
        // Must come before the collapse, which empties this list. Triangles that only touch the
        // other point don't change.
        _changed.AddRange(_mesh.TrianglesAround(from));
        _mesh.Collapse(from, to);
        Array.ForEach(_comparisons, comparison => comparison.Measure(_changed, keep: true));
        // Costs around the surviving point are out of date now. Computing new ones overwrites
        // _changed, so the comparisons have to be updated first.
        foreach (int neighbour in NeighboursOf(to))
        {
            AddCollapse(to, neighbour);
            AddCollapse(neighbour, to);
        }
    }

    private void AddCollapse(int from, int to) => AddCollapse(from, to, CostOf(from, to));

    private void AddCollapse(int from, int to, float cost)
    {
        // Also keeps out infinite costs, from pairs that save no triangle or exceed a limit.
        if (cost <= _maxError)
        {
            _collapses.Enqueue((from, to), cost);
        }
    }

    private HashSet<int> NeighboursOf(int point)
    {
        var result = new HashSet<int>();
        foreach (int triangle in _mesh.TrianglesAround(point))
        {
            foreach (ref var corner in _mesh.Corners.AsSpan(triangle * 3, 3))
            {
                result.Add(corner.Point);
            }
        }

        result.Remove(point);
        return result;
    }

    /// <summary>The error for each triangle saved.</summary>
    private float CostOf(int from, int to)
    {
        Save(_mesh.TrianglesAround(from));
        int removed = 0;
        foreach (int triangle in _changed)
        {
            _mesh.PreviewCollapse(triangle, from, to);
            removed += _mesh.Exists(triangle) ? 0 : 1;
        }

        // The limit applies to each triangle saved, so it grows with their number: an error of 0.6
        // that saves two costs 0.3. Infinity for none also avoids dividing zero by zero.
        float error = removed == 0 ? float.PositiveInfinity : Estimate(_maxError * removed);
        Restore();
        return error / removed;
    }

    private void TryRemove(IReadOnlyCollection<int> triangles, float maxError)
    {
        Save(triangles);
        _changed.ForEach(_mesh.Hide);
        float error = Estimate(maxError * triangles.Count);
        // Needed before Remove, which finds the lists through the corners' points; hidden corners
        // have none. _changed stays filled for the steps below.
        Restore();
        if (error <= maxError * triangles.Count)
        {
            _changed.ForEach(_mesh.Remove);
            Array.ForEach(_comparisons, comparison => comparison.Measure(_changed, keep: true));
        }
    }

    private void Save(IEnumerable<int> triangles)
    {
        _changed.Clear();
        _changed.AddRange(triangles);
        _saved.Clear();
        foreach (int triangle in _changed)
        {
            _saved.AddRange(_mesh.Corners.AsSpan(triangle * 3, 3));
        }
    }

    private void Restore()
    {
        for (int i = 0; i < _saved.Count; i++)
        {
            // Entry 4, for example, is the second corner of the second changed triangle.
            _mesh.Corners[_changed[i / 3] * 3 + i % 3] = _saved[i];
        }
    }

    /// <summary>The mean growth of the error; infinite if it is certainly more than a limit.</summary>
    private float Estimate(float limit)
    {
        float sum = 0;
        foreach (var comparison in _comparisons)
        {
            float growth = comparison.Measure(_changed, keep: false);
            sum += growth;
            // Comparing the sum with the limit times the number of images spares a division and
            // lets hopeless changes stop early.
            if (growth > _maxErrorPerChange || sum > limit * _comparisons.Length)
            {
                return float.PositiveInfinity;
            }
        }

        return sum / _comparisons.Length;
    }

    /// <summary>
    /// Floods outwards from an existing triangle. Sharing one point is enough to be connected; an
    /// edge isn't needed.
    /// </summary>
    private HashSet<int> FindPart(int triangle)
    {
        var part = new HashSet<int> { triangle };
        var open = new Stack<int>(part);
        while (open.TryPop(out int next))
        {
            for (int corner = next * 3; corner < next * 3 + 3; corner++)
            {
                foreach (int neighbour in _mesh.TrianglesAround(_mesh.Corners[corner].Point))
                {
                    // True only the first time, so each triangle is visited once and the loop
                    // ends.
                    if (part.Add(neighbour))
                    {
                        open.Push(neighbour);
                    }
                }
            }
        }

        return part;
    }
}
