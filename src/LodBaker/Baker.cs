using Engine;

namespace LodBaker;

/// <summary>
/// Makes the levels of detail of one model, each from the one before it, by image-driven mesh simplification: edges collapse as long as the
/// model hardly looks different from any of many viewpoints.
/// </summary>
internal static class Baker
{
    /// <summary>An animated model needs more, in different poses.</summary>
    private const int Viewpoints = 24, AnimatedViewpoints = 48;

    /// <summary>A level that saves less than this is left out.</summary>
    private const float MinSaving = 0.12f;

    /// <summary>Larger images would take too long. A model that is larger on screen keeps all its triangles.</summary>
    private const int MaxPixels = 500;

    /// <summary>
    /// In wrong pixels, up to <see cref="ReferenceScale"/>: how much a triangle may cost in the mean image, and one change in any of them.
    /// At larger scales, the screen has smaller pixels.
    /// </summary>
    private const float MaxErrorPerTriangle = 1.2f, MaxErrorPerChange = 7, ReferenceScale = 50;

    /// <summary>Characters with more triangles are companions, which are drawn larger.</summary>
    private const int CrowdTriangles = 700;

    /// <summary>In a crowd seen from behind, nobody looks at a single warrior.</summary>
    private const float CrowdTolerance = 1.8f;

    /// <summary>In pixels per unit. A crowd and its enemies are drawn at about 40 to 65 in a window of 540 x 960, companions at 90.</summary>
    private static readonly float[] _scales = [190, 132, 95, 66, 46, 30, 16, 6];

    public static List<Lod> Bake(Model model) => [.. TargetsOf(model).SelectMany(target => Bake(model, target))];

    /// <summary>The sides from which the game shows a model most of the time. From others, it keeps all its triangles.</summary>
    private static IEnumerable<Target> TargetsOf(Model model)
    {
        string[] words = model.Name.Split('_');
        if (words[0] == "hero")
        {
            return []; // his armour would show through a simpler cape
        }

        if (model.Bones.Length > 0)
        {
            bool isEnemy = words.Intersect(["enemy", "boss"]).Any(), isCompanion = model.Indices.Length > CrowdTriangles * 3;
            var side = isEnemy ? LodSide.Front : LodSide.Back;
            return [new(side, isCompanion ? _scales[0] : _scales[1], isEnemy || isCompanion ? 1 : CrowdTolerance), new(LodSide.Any, 66, 1)];
        }

        if (words.Intersect(["road", "ground"]).Any())
        {
            return []; // the pieces would no longer fit together
        }

        return [new(words.Intersect(["weapon", "worn", "shot", "skill"]).Any() ? LodSide.Any : LodSide.Back, _scales[0], 1)];
    }

    private static IEnumerable<Lod> Bake(Model model, Target target)
    {
        var original = new EditableMesh(model);
        var mesh = original.Copy();
        int previousCount = original.TriangleCount;
        float size = model.Bounds.Size.Length();
        bool isAnimated = model.Bones.Length > 0;
        foreach (float scale in _scales.Where(scale => scale <= target.MaxScale && (scale * size <= MaxPixels || scale == _scales[^1])))
        {
            var viewpoints = Enumerable.Range(0, isAnimated ? AnimatedViewpoints : Viewpoints).Select(i => CreateViewpoint(model, target.Side, i));
            Simplify(mesh, [.. viewpoints.Select(viewpoint => new ImageComparison(original, viewpoint, scale))], scale, target.Tolerance, isAnimated);
            if (mesh.TriangleCount > 0 && mesh.TriangleCount <= previousCount * (1 - MinSaving))
            {
                previousCount = mesh.TriangleCount;
                yield return new(target.Side, scale, mesh.Build(model.Name));
            }
        }
    }

    private static void Simplify(EditableMesh mesh, ImageComparison[] comparisons, float scale, float tolerance, bool hasFace)
    {
        float size = scale / ReferenceScale, root = MathF.Sqrt(size);
        float triangleTolerance = hasFace ? MathF.Min(size, root) : MathF.Max(1, root);
        float changeTolerance = hasFace ? MathF.Min(MathF.Max(size * size, 0.15f), root) : MathF.Max(1, root);
        var simplifier = new MeshSimplifier(mesh, comparisons, MaxErrorPerTriangle * triangleTolerance * tolerance, MaxErrorPerChange * changeTolerance * tolerance);
        var optimizer = new VertexOptimizer(mesh, comparisons);
        Array.ForEach(comparisons, comparison => comparison.Render(mesh));
        simplifier.RemoveHiddenTriangles();
        simplifier.RemoveParts();
        simplifier.CollapseEdges();
        simplifier.RemoveParts();
        optimizer.AdjustColors();
        optimizer.AdjustColors();
        optimizer.MovePoints(0.5f / scale);
        optimizer.AdjustColors();
    }

    /// <summary>Spreads the viewpoints evenly over the views that the game may show, with more of them straight behind or in front.</summary>
    private static Viewpoint CreateViewpoint(Model model, LodSide side, int index)
    {
        // A low-discrepancy sequence in three dimensions.
        float turn = Spread(0.618034f) * 2 - 1, height = Spread(0.7548777f), moment = Spread(0.5698403f);
        float pitch = float.DegreesToRadians(5 + 45 * height);
        return side switch
        {
            LodSide.Back => new(model, turn * MathF.Abs(turn) * MathF.PI / 3, pitch, moment),
            LodSide.Front => new(model, MathF.PI + turn * MathF.Abs(turn) * MathF.PI / 3, pitch, moment),
            _ when model.Bones.Length > 0 => new(model, turn * MathF.PI, pitch, moment),
            _ => new(model, turn * MathF.PI, MathF.Asin(height * 1.98f - 0.99f), moment),
        };

        float Spread(float step) => index * step % 1;
    }

    /// <param name="MaxScale">In pixels per unit.</param>
    /// <param name="Tolerance">Multiplies the errors that are allowed.</param>
    private readonly record struct Target(LodSide Side, float MaxScale, float Tolerance);
}
