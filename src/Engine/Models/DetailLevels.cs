namespace Engine;

/// <summary>The simplified copies of a model, for instances that are small on screen.</summary>
internal sealed class DetailLevels
{
    /// <summary>A copy that saves less than this is not worth a draw call of its own.</summary>
    private const float MinSaving = 0.1f;

    private const int MinTriangles = 20;

    /// <summary>The errors allowed in each copy, as fractions of the model's diagonal.</summary>
    private static readonly float[] _errors = [1 / 200f, 1 / 128f, 1 / 85f, 1 / 56f, 1 / 37f];

    private readonly Model _model;
    private readonly List<(float Error, Model Copy)> _levels = [];

    public DetailLevels(Model model)
    {
        _model = model;
        if (model.Texture == null && model.Indices.Length >= MinTriangles * 3) // moved vertices would distort a texture
        {
            var simplifier = new MeshSimplifier(model);
            int indexCount = int.MaxValue;
            foreach (float fraction in _errors)
            {
                float error = model.Bounds.Size.Length() * fraction;
                simplifier.Simplify(error);
                if (simplifier.IndexCount > 0 && simplifier.IndexCount < indexCount * (1 - MinSaving))
                {
                    _levels.Add((error, simplifier.Build(model))); // the first has fewer vertices, if not fewer triangles
                    indexCount = simplifier.IndexCount;
                }
            }
        }

        LinkVariants();
    }

    /// <summary>Takes over another model's levels, because simplifying is slow.</summary>
    public DetailLevels(DetailLevels original, Model recolored, Func<Color, Color> change)
    {
        _model = recolored;
        _levels = original._levels.ConvertAll(level => (level.Error, level.Copy.CopyInColors(change)));
        LinkVariants();
    }

    /// <summary>The simplest mesh whose surface is no further off than the given distance, in the model's own units.</summary>
    public Model Select(float maxError)
    {
        int level = _levels.Count - 1;
        while (level >= 0 && _levels[level].Error > maxError)
        {
            level--;
        }

        return level < 0 ? _model : _levels[level].Copy;
    }

    private void LinkVariants()
    {
        Model[] variants = [_model, .. _levels.Select(static level => level.Copy)];
        Array.ForEach(variants, variant => variant.Variants = variants);
    }
}
