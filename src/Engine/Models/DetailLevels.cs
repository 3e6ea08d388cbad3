namespace Engine;

/// <summary>The simplified copies of a model, for instances that are small on screen.</summary>
internal sealed class DetailLevels
{
    private readonly Model _model;

    private readonly List<Lod> _lods;

    public DetailLevels(Model model, string? file)
    {
        _model = model;
        _lods = file == null ? [] : LodFile.Read(file, model);
        Model[] variants = [model, .. _lods.Select(static lod => lod.Mesh)];
        Array.ForEach(variants, variant => variant.Variants = variants);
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
