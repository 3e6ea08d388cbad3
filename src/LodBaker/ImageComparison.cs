using System.Numerics;

namespace LodBaker;

/// <summary>What an eye sees of the original model, and how far a draft differs from it.</summary>
internal sealed class Picture
{
    /// <summary>How much a wrong outline counts beside a wrong colour.</summary>
    private const float OutlineWeight = 0.45f;

    /// <summary>How much small details count, and how far to look for them, in pixels.</summary>
    private const int DetailWeight = 6, DetailRadius = 2;

    /// <summary>Thinner triangles cover no sample, except by rounding errors.</summary>
    private const float MinSize = 0.01f;

    /// <summary>From here on, pixels are small enough to do with one sample each.</summary>
    private const float FineScale = 70;

    private readonly Eye _eye;
    private readonly Canvas _canvas;
    private readonly Vector4[] _original;
    private readonly float[] _errors, _weights;

    /// <summary>Samples in a pixel, along each axis.</summary>
    private readonly int _samples;

    private readonly float _samplesPerUnit;
    private readonly Vector3 _origin;

    /// <summary>In samples; Z is the depth.</summary>
    private readonly Vector3[] _points;

    /// <summary>The samples that each triangle may cover; none if it faces away.</summary>
    private readonly Area[] _areas;

    /// <summary>The triangles that may face the eye, and whether each is listed here.</summary>
    private readonly List<int> _facing = [];
    private readonly bool[] _isListed;

    private readonly List<Area> _replaced = [];
    private Draft _draft;

    public Picture(Draft original, Eye eye, float pixelsPerUnit)
    {
        (_draft, _eye) = (original, eye);
        _samples = pixelsPerUnit > FineScale ? 1 : 2;
        _samplesPerUnit = pixelsPerUnit * _samples;
        _points = Array.ConvertAll(original.Points, point => eye.See(point) * _samplesPerUnit);
        Vector3 min = _points.Aggregate(Vector3.Min), max = _points.Aggregate(Vector3.Max);
        _origin = min - new Vector3(_samples + 0.5f);
        int width = (int)((max.X - min.X) / _samples + 3), height = (int)((max.Y - min.Y) / _samples + 3);
        _canvas = new Canvas(width * _samples, height * _samples);
        (_errors, _weights) = (new float[width * height], new float[width * height]);
        _areas = new Area[original.Corners.Length / 3];
        _isListed = new bool[_areas.Length];
        _original = new Vector4[_canvas.Colors.Length];
        Show(original);
        _canvas.Colors.CopyTo(_original, 0);
        for (int i = 0; i < _weights.Length; i++)
        {
            _weights[i] = WeightOf(i % width * _samples, i / width * _samples);
        }
    }

    public void Show(Draft draft)
    {
        _draft = draft;
        for (int i = 0; i < _points.Length; i++)
        {
            _points[i] = See(i);
        }

        _facing.Clear();
        Array.Clear(_isListed);
        for (int triangle = 0; triangle < _areas.Length; triangle++)
        {
            SetArea(triangle, AreaOf(triangle));
        }

        _ = Draw(_canvas.Bounds, keep: true);
    }

    /// <summary>How much the error grows by a change of some of the draft's triangles, in pixels that are entirely wrong.</summary>
    /// <param name="keep">If false, the next call expects the draft as it was before.</param>
    public float Measure(List<int> changed, bool keep)
    {
        _replaced.Clear();
        var area = Area.Empty;
        foreach (int triangle in changed)
        {
            var now = AreaOf(triangle);
            area = area.Join(_areas[triangle]).Join(now);
            _replaced.Add(_areas[triangle]);
            SetArea(triangle, now);
        }

        float growth = area.IsEmpty ? 0 : Draw(area.Round(_samples), keep);
        for (int i = 0; i < changed.Count && !keep; i++)
        {
            _areas[changed[i]] = _replaced[i];
        }

        return growth;
    }

    /// <summary>Like <see cref="Measure"/>, for a point that the draft has moved.</summary>
    public float MeasureMove(int point, List<int> changed, bool keep)
    {
        var before = _points[point];
        _points[point] = See(point);
        float growth = Measure(changed, keep);
        _points[point] = keep ? _points[point] : before;
        return growth;
    }

    /// <summary>Adds up how the colour of each corner should change, weighted by how much of it is seen.</summary>
    public void AddCorrections(Vector4[] corrections, float[] weights)
    {
        _ = Draw(_canvas.Bounds, keep: true);
        for (int i = 0; i < _original.Length; i++)
        {
            var (triangle, second, third) = _canvas.Hits[i];
            if (triangle >= 0 && _original[i].W > 0)
            {
                var difference = _original[i] - _canvas.Colors[i];
                Add(triangle * 3, 1 - second - third, difference);
                Add(triangle * 3 + 1, second, difference);
                Add(triangle * 3 + 2, third, difference);
            }
        }

        void Add(int corner, float share, Vector4 difference)
        {
            corrections[corner] += difference * share;
            weights[corner] += share;
        }
    }

    private Vector3 See(int point) => _eye.See(_draft.Points[point]) * _samplesPerUnit - _origin;

    private void SetArea(int triangle, Area area)
    {
        _areas[triangle] = area;
        if (!area.IsEmpty && !_isListed[triangle])
        {
            _isListed[triangle] = true;
            _facing.Add(triangle);
        }
    }

    private Area AreaOf(int triangle)
    {
        if (!_draft.Exists(triangle))
        {
            return Area.Empty;
        }

        var corners = _draft.Corners.AsSpan(triangle * 3, 3);
        Vector3 a = _points[corners[0].Point], b = _points[corners[1].Point], c = _points[corners[2].Point];
        if ((b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y) < MinSize)
        {
            return Area.Empty;
        }

        Vector3 min = Vector3.Min(a, Vector3.Min(b, c)), max = Vector3.Max(a, Vector3.Max(b, c));
        return new Area((int)MathF.Ceiling(min.X), (int)MathF.Ceiling(min.Y), (int)max.X + 1, (int)max.Y + 1).Meet(_canvas.Bounds);
    }

    /// <returns>How much the error grows.</returns>
    private float Draw(Area area, bool keep)
    {
        _canvas.Clear(area, keepsHits: !keep);
        foreach (int triangle in _facing)
        {
            if (_areas[triangle].Touches(area))
            {
                _canvas.Draw(triangle, _draft.Corners.AsSpan(triangle * 3, 3), _points, _areas[triangle].Meet(area), keepsHits: !keep);
            }
        }

        float growth = 0;
        for (int y = area.Top / _samples; y < area.Bottom / _samples; y++)
        {
            for (int x = area.Left / _samples; x < area.Right / _samples; x++)
            {
                ref float error = ref _errors[y * (_canvas.Bounds.Right / _samples) + x];
                float now = ErrorOf(x * _samples, y * _samples) * _weights[y * (_canvas.Bounds.Right / _samples) + x];
                growth += now - error;
                error = keep ? now : error;
            }
        }

        return growth;
    }

    /// <summary>A mistake counts more where small details stand out from each other, as in a face.</summary>
    private float WeightOf(int left, int top)
    {
        int before = DetailRadius * _samples, after = (DetailRadius + 1) * _samples;
        var area = new Area(left - before, top - before, left + after, top + after).Meet(_canvas.Bounds);
        Vector4 sum = Vector4.Zero, squares = Vector4.Zero;
        for (int y = area.Top; y < area.Bottom; y++)
        {
            foreach (var color in _original.AsSpan(y * _canvas.Bounds.Right + area.Left, area.Right - area.Left))
            {
                float coverage = color.W / 255;
                sum += color / 255 * coverage;
                squares += color * color / (255 * 255) * coverage;
            }
        }

        var variance = squares / MathF.Max(1, sum.W) - sum * sum / MathF.Max(1, sum.W * sum.W);
        return 1 + DetailWeight * (variance.X + variance.Y + variance.Z);
    }

    /// <summary>The difference of a pixel's mean colour, so that an outline may move by less than a pixel.</summary>
    private float ErrorOf(int left, int top)
    {
        var difference = Vector4.Zero;
        for (int i = 0; i < _samples * _samples; i++)
        {
            int at = (top + i / _samples) * _canvas.Bounds.Right + left + i % _samples;
            difference += _canvas.Colors[at] - _original[at];
        }

        difference /= _samples * _samples * 255;
        difference.W *= OutlineWeight;
        return difference.LengthSquared();
    }
}
