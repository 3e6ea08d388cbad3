using System.Numerics;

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
        Vector3[] colors = [.. model.Vertices.Select(static vertex => vertex.Color).Distinct().Select(static color => ToVector(Color.Unpack(color)))];
        return blend =>
        {
            var nearest = colors[0];
            foreach (var color in colors)
            {
                nearest = Vector3.DistanceSquared(color, ToVector(blend)) < Vector3.DistanceSquared(nearest, ToVector(blend)) ? color : nearest;
            }

            var changed = ToVector(change(new(nearest.X, nearest.Y, nearest.Z))) + ToVector(blend) - nearest;
            return new(changed.X, changed.Y, changed.Z, blend.A);
        };
    }

    private static Vector3 ToVector(Color color) => new(color.R, color.G, color.B);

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
