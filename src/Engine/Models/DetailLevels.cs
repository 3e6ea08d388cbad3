namespace Engine;

/// <summary>The simplified copies of a model, for instances that are small on screen.</summary>
internal sealed class DetailLevels
{
    private readonly Model _model;

    private readonly List<Lod> _lods;

    public DetailLevels(Model model, string? file)
        : this(model, file == null ? [] : LodFile.Read(file, model))
    {
    }

    public DetailLevels(DetailLevels original, Model recolored, Func<Color, Color> change)
        : this(recolored, Recolor(original._lods, Extend(change, original._model)))
    {
    }

    private DetailLevels(Model model, List<Lod> lods)
    {
        (_model, _lods) = (model, lods);
        Model[] variants = [model, .. lods.Select(static lod => lod.Mesh)];
        Array.ForEach(variants, variant => variant.Variants = variants);
    }

    private static List<Lod> Recolor(List<Lod> lods, Func<Color, Color> change) => lods.ConvertAll(lod => lod with { Mesh = lod.Mesh.CopyInColors(change) });

    /// <summary>Simplified meshes blend colours. Each blend changes like the most similar colour of the model, so that skin stays skin.</summary>
    private static Func<Color, Color> Extend(Func<Color, Color> change, Model model)
    {
        var palette = new Palette(model);
        return blend =>
        {
            var nearest = palette.FindNearest(blend);
            var changed = change(nearest);
            return new(changed.R + blend.R - nearest.R, changed.G + blend.G - nearest.G, changed.B + blend.B - nearest.B, blend.A);
        };
    }

    /// <summary>The simplest mesh that looks the same from this side and at this size on screen.</summary>
    public Model Select(LodSide side, float pixelsPerUnit)
    {
        var best = _model;
        foreach (var lod in _lods)
        {
            bool isSame = (lod.Side == side || lod.Side == LodSide.Any) && lod.PixelsPerUnit >= pixelsPerUnit;
            best = isSame && lod.Mesh.Indices.Length < best.Indices.Length ? lod.Mesh : best;
        }

        return best;
    }
}
