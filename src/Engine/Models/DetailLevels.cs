namespace Engine;

/// <summary>The simplified copies of a model, for instances that are small on screen.</summary>
internal sealed class DetailLevels
{
    /// <summary>A copy that drops fewer triangles than this is not worth a draw call of its own.</summary>
    private const float MinSaving = 0.12f;

    /// <summary>Smaller models have little to save, and thin parts to lose: a spear's shaft, the lines on a road.</summary>
    private const int MinTriangles = 160;

    /// <summary>Grid cells along the model's diagonal, from fine to coarse.</summary>
    private static readonly int[] _resolutions = [48, 32, 22, 15, 10];

    private readonly Model _model;
    private readonly List<(float CellSize, Model Copy)> _levels = [];

    public DetailLevels(Model model)
    {
        _model = model;
        int indexCount = model.Indices.Length;
        foreach (int resolution in model.Texture == null && indexCount >= MinTriangles * 3 ? _resolutions : []) // merged vertices would tear a texture
        {
            float cellSize = model.Bounds.Size.Length() / resolution;
            var (vertices, indices) = MeshSimplifier.Simplify(model, cellSize);
            if (indices.Length > 0 && indices.Length < indexCount * (1 - MinSaving))
            {
                _levels.Add((cellSize, new Model(model.Name, vertices, indices) { Bones = model.Bones }));
                indexCount = indices.Length;
            }
        }

        Model[] variants = [model, .. _levels.Select(static level => level.Copy)];
        Array.ForEach(variants, variant => variant.Variants = variants);
    }

    /// <summary>The coarsest mesh whose cells are no larger than the given size, in the model's own units.</summary>
    public Model Select(float maxCellSize)
    {
        int level = _levels.Count - 1;
        while (level >= 0 && _levels[level].CellSize > maxCellSize)
        {
            level--;
        }

        return level < 0 ? _model : _levels[level].Copy;
    }
}
