namespace LodBaker;

/// <summary>Takes triangles away from a draft, the least visible first.</summary>
internal sealed class Reducer
{
    /// <summary>A single triangle is only removed if it is hardly seen, or it would leave a hole.</summary>
    private const float HiddenShare = 0.01f;

    private readonly Draft _draft;
    private readonly Picture[] _pictures;
    private readonly float _maxError, _maxErrorPerChange;
    private readonly PriorityQueue<(int From, int To), float> _merges = new();
    private readonly List<int> _changed = [];
    private readonly List<Draft.Corner> _saved = [];

    /// <param name="maxError">What a triangle is worth: the error that may replace it in the mean picture.</param>
    /// <param name="maxErrorPerChange">How much worse a single change may make any of the pictures.</param>
    public Reducer(Draft draft, Picture[] pictures, float maxError, float maxErrorPerChange)
    {
        (_draft, _pictures) = (draft, pictures);
        (_maxError, _maxErrorPerChange) = (maxError, maxErrorPerChange);
    }

    public void RemoveHiddenTriangles()
    {
        for (int triangle = 0; triangle < _draft.Corners.Length / 3; triangle++)
        {
            if (_draft.Exists(triangle))
            {
                TryRemove([triangle], HiddenShare * _maxError);
            }
        }
    }

    /// <summary>Removes whole parts, such as a buckle, which can't shrink step by step without looking worse on the way.</summary>
    public void RemoveParts()
    {
        var seen = new HashSet<int>();
        for (int triangle = 0; triangle < _draft.Corners.Length / 3; triangle++)
        {
            if (_draft.Exists(triangle) && !seen.Contains(triangle))
            {
                var part = FindPart(triangle);
                seen.UnionWith(part);
                TryRemove(part, _maxError);
            }
        }
    }

    public void MergePoints()
    {
        for (int point = 0; point < _draft.Points.Length; point++)
        {
            foreach (int neighbour in NeighboursOf(point))
            {
                AddMerge(point, neighbour);
            }
        }

        while (_merges.TryDequeue(out var merge, out float expected))
        {
            float cost = CostOf(merge.From, merge.To); // earlier merges may have changed it
            if (cost > expected && _merges.TryPeek(out _, out float next) && cost > next)
            {
                AddMerge(merge.From, merge.To, cost);
            }
            else if (cost <= _maxError)
            {
                Merge(merge.From, merge.To);
            }
        }
    }

    private void Merge(int from, int to)
    {
        _changed.Clear();
        _changed.AddRange(_draft.TrianglesAround(from));
        _draft.Merge(from, to);
        Array.ForEach(_pictures, picture => picture.Measure(_changed, keep: true));
        foreach (int neighbour in NeighboursOf(to))
        {
            AddMerge(to, neighbour);
            AddMerge(neighbour, to);
        }
    }

    private void AddMerge(int from, int to) => AddMerge(from, to, CostOf(from, to));

    private void AddMerge(int from, int to, float cost)
    {
        if (cost <= _maxError)
        {
            _merges.Enqueue((from, to), cost);
        }
    }

    private HashSet<int> NeighboursOf(int point)
    {
        var result = new HashSet<int>();
        foreach (int triangle in _draft.TrianglesAround(point))
        {
            foreach (ref var corner in _draft.Corners.AsSpan(triangle * 3, 3))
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
        Save(_draft.TrianglesAround(from));
        int removed = 0;
        foreach (int triangle in _changed)
        {
            _draft.Preview(triangle, from, to);
            removed += _draft.Exists(triangle) ? 0 : 1;
        }

        float error = removed == 0 ? float.PositiveInfinity : Estimate(_maxError * removed);
        Restore();
        return error / removed;
    }

    private void TryRemove(IReadOnlyCollection<int> triangles, float maxError)
    {
        Save(triangles);
        _changed.ForEach(_draft.Hide);
        float error = Estimate(maxError * triangles.Count);
        Restore();
        if (error <= maxError * triangles.Count)
        {
            _changed.ForEach(_draft.Remove);
            Array.ForEach(_pictures, picture => picture.Measure(_changed, keep: true));
        }
    }

    private void Save(IEnumerable<int> triangles)
    {
        _changed.Clear();
        _changed.AddRange(triangles);
        _saved.Clear();
        foreach (int triangle in _changed)
        {
            _saved.AddRange(_draft.Corners.AsSpan(triangle * 3, 3));
        }
    }

    private void Restore()
    {
        for (int i = 0; i < _saved.Count; i++)
        {
            _draft.Corners[_changed[i / 3] * 3 + i % 3] = _saved[i];
        }
    }

    /// <summary>The mean growth of the error; infinite if it is certainly more than a limit.</summary>
    private float Estimate(float limit)
    {
        float sum = 0;
        foreach (var picture in _pictures)
        {
            float growth = picture.Measure(_changed, keep: false);
            sum += growth;
            if (growth > _maxErrorPerChange || sum > limit * _pictures.Length)
            {
                return float.PositiveInfinity;
            }
        }

        return sum / _pictures.Length;
    }

    private HashSet<int> FindPart(int triangle)
    {
        var part = new HashSet<int> { triangle };
        var open = new Stack<int>(part);
        while (open.TryPop(out int next))
        {
            for (int corner = next * 3; corner < next * 3 + 3; corner++)
            {
                foreach (int neighbour in _draft.TrianglesAround(_draft.Corners[corner].Point))
                {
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
