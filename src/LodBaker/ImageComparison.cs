using System.Numerics;

namespace LodBaker;

/// <summary>Draws the original model from one viewpoint, and measures how different a simplified mesh looks from there.</summary>
internal sealed class ImageComparison
{
    /// <summary>How much a wrong outline counts beside a wrong colour.</summary>
    private const float OutlineWeight = 0.45f;

    /// <summary>How much small details count, and how far to look for them, in pixels.</summary>
    private const int DetailWeight = 6, DetailRadius = 2;

    /// <summary>Thinner triangles cover no sample, except by rounding errors.</summary>
    private const float MinSize = 0.01f;

    /// <summary>From here on, pixels are small enough to do with one sample each.</summary>
    private const float FineScale = 70;

    private readonly Viewpoint _viewpoint;
    private readonly Rasterizer _rasterizer;
    private readonly Vector4[] _original;
    private readonly float[] _errors, _weights;

    /// <summary>Samples in a pixel, along each axis.</summary>
    private readonly int _samples;

    private readonly float _samplesPerUnit;
    private readonly Vector3 _origin;

    /// <summary>In samples; Z is the depth.</summary>
    private readonly Vector3[] _points;

    /// <summary>The samples that each triangle may cover; none if it faces away.</summary>
    private readonly SampleRect[] _areas;

    /// <summary>The triangles that may face the viewpoint, and whether each is listed here.</summary>
    private readonly List<int> _facing = [];
    private readonly bool[] _isListed;

    private readonly List<SampleRect> _replaced = [];
    private EditableMesh _mesh;

    public ImageComparison(EditableMesh original, Viewpoint viewpoint, float pixelsPerUnit)
    {
        (_mesh, _viewpoint) = (original, viewpoint);
        _samples = pixelsPerUnit > FineScale ? 1 : 2;
        _samplesPerUnit = pixelsPerUnit * _samples;
        _points = Array.ConvertAll(original.Points, point => viewpoint.Project(point) * _samplesPerUnit);
        Vector3 min = _points.Aggregate(Vector3.Min), max = _points.Aggregate(Vector3.Max);
        _origin = min - new Vector3(_samples + 0.5f);
        int width = (int)((max.X - min.X) / _samples + 3), height = (int)((max.Y - min.Y) / _samples + 3);
        _rasterizer = new Rasterizer(width * _samples, height * _samples);
        (_errors, _weights) = (new float[width * height], new float[width * height]);
        _areas = new SampleRect[original.Corners.Length / 3];
        _isListed = new bool[_areas.Length];
        _original = new Vector4[_rasterizer.Colors.Length];
        Render(original);
        _rasterizer.Colors.CopyTo(_original, 0);
        for (int i = 0; i < _weights.Length; i++)
        {
            _weights[i] = WeightOf(i % width * _samples, i / width * _samples);
        }
    }

    public void Render(EditableMesh mesh)
    {
        _mesh = mesh;
        for (int i = 0; i < _points.Length; i++)
        {
            _points[i] = Project(i);
        }

        _facing.Clear();
        Array.Clear(_isListed);
        for (int triangle = 0; triangle < _areas.Length; triangle++)
        {
            SetArea(triangle, AreaOf(triangle));
        }

        _ = Draw(_rasterizer.Bounds, keep: true);
    }

    /// <summary>How much the error grows by a change of some of the mesh's triangles, in pixels that are entirely wrong.</summary>
    /// <param name="keep">If false, the next call expects the mesh as it was before.</param>
    public float Measure(List<int> changed, bool keep)
    {
        _replaced.Clear();
        var area = SampleRect.Empty;
        foreach (int triangle in changed)
        {
            var now = AreaOf(triangle);
            area = area.Union(_areas[triangle]).Union(now);
            _replaced.Add(_areas[triangle]);
            SetArea(triangle, now);
        }

        float growth = area.IsEmpty ? 0 : Draw(area.AlignTo(_samples), keep);
        for (int i = 0; i < changed.Count && !keep; i++)
        {
            _areas[changed[i]] = _replaced[i];
        }

        return growth;
    }

    /// <summary>Like <see cref="Measure"/>, for a point that the mesh has moved.</summary>
    public float MeasureMove(int point, List<int> changed, bool keep)
    {
        var before = _points[point];
        _points[point] = Project(point);
        float growth = Measure(changed, keep);
        _points[point] = keep ? _points[point] : before;
        return growth;
    }

    /// <summary>Adds up how the colour of each corner should change, weighted by how much of it is seen.</summary>
    public void AddCorrections(Vector4[] corrections, float[] weights)
    {
        _ = Draw(_rasterizer.Bounds, keep: true);
        for (int i = 0; i < _original.Length; i++)
        {
            var (triangle, second, third) = _rasterizer.Hits[i];
            if (triangle >= 0 && _original[i].W > 0)
            {
                var difference = _original[i] - _rasterizer.Colors[i];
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

    private Vector3 Project(int point) => _viewpoint.Project(_mesh.Points[point]) * _samplesPerUnit - _origin;

    private void SetArea(int triangle, SampleRect area)
    {
        _areas[triangle] = area;
        if (!area.IsEmpty && !_isListed[triangle])
        {
            _isListed[triangle] = true;
            _facing.Add(triangle);
        }
    }

    private SampleRect AreaOf(int triangle)
    {
        if (!_mesh.Exists(triangle))
        {
            return SampleRect.Empty;
        }

        var corners = _mesh.Corners.AsSpan(triangle * 3, 3);
        Vector3 a = _points[corners[0].Point], b = _points[corners[1].Point], c = _points[corners[2].Point];
        if ((b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y) < MinSize)
        {
            return SampleRect.Empty;
        }

        Vector3 min = Vector3.Min(a, Vector3.Min(b, c)), max = Vector3.Max(a, Vector3.Max(b, c));
        return new SampleRect((int)MathF.Ceiling(min.X), (int)MathF.Ceiling(min.Y), (int)max.X + 1, (int)max.Y + 1).Intersect(_rasterizer.Bounds);
    }

    /// <returns>How much the error grows.</returns>
    private float Draw(SampleRect area, bool keep)
    {
        _rasterizer.Clear(area, keepsHits: !keep);
        foreach (int triangle in _facing)
        {
            if (_areas[triangle].Overlaps(area))
            {
                _rasterizer.Draw(triangle, _mesh.Corners.AsSpan(triangle * 3, 3), _points, _areas[triangle].Intersect(area), keepsHits: !keep);
            }
        }

        float growth = 0;
        for (int y = area.Top / _samples; y < area.Bottom / _samples; y++)
        {
            for (int x = area.Left / _samples; x < area.Right / _samples; x++)
            {
                ref float error = ref _errors[y * (_rasterizer.Bounds.Right / _samples) + x];
                float now = ErrorOf(x * _samples, y * _samples) * _weights[y * (_rasterizer.Bounds.Right / _samples) + x];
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
        var area = new SampleRect(left - before, top - before, left + after, top + after).Intersect(_rasterizer.Bounds);
        Vector4 sum = Vector4.Zero, squares = Vector4.Zero;
        for (int y = area.Top; y < area.Bottom; y++)
        {
            foreach (var color in _original.AsSpan(y * _rasterizer.Bounds.Right + area.Left, area.Right - area.Left))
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
            int at = (top + i / _samples) * _rasterizer.Bounds.Right + left + i % _samples;
            difference += _rasterizer.Colors[at] - _original[at];
        }

        difference /= _samples * _samples * 255;
        difference.W *= OutlineWeight;
        return difference.LengthSquared();
    }
}
