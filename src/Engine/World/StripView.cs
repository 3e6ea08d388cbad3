using System.Numerics;

namespace Engine;

/// <summary>Repeats models between two local positions, for fences, trees and kerbs. The layout is rebuilt when a property changes.</summary>
public sealed class StripView : WorldView
{
    /// <summary>Neighbours overlap slightly, or the sky would show through the seams.</summary>
    private const float Overlap = 1.002f;

    /// <summary>Each model rises slightly, so that its end covers the next one's end face, which would flicker through the seam.</summary>
    private const float Slope = 0.0005f;

    private readonly List<(Model Model, Matrix4x4 Transform)> _placements = [];
    private (Model[] Models, Vector3 From, Vector3 To, float Spacing, int Seed) _layout;

    /// <summary>Assign a new array to change the models; edits in place are not detected.</summary>
    public Model[] Models { get; set; } = [];

    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    /// <summary>Approximate distance in metres, adjusted so that a whole number of models fits.</summary>
    public float Spacing { get; set; } = 1;

    /// <summary>Seeds the random choice of models. 0 cycles through them in order.</summary>
    public int Seed { get; set; }

    internal override void Draw(WorldRenderer renderer)
    {
        var wanted = (Models, From, To, Spacing, Seed);
        if (_layout != wanted)
        {
            _layout = wanted;
            Rebuild();
        }

        ref readonly var world = ref Object.WorldMatrix;
        foreach (var (model, local) in _placements)
        {
            var transform = local * world;
            if (renderer.Frustum.Intersects(model, model.Bounds.Size, transform))
            {
                renderer.Add(renderer.Simplify(model, transform), transform, Color.White);
            }
        }
    }

    private void Rebuild()
    {
        _placements.Clear();
        float length = Vector3.Distance(From, To);
        if (Models.Length == 0 || Spacing <= 0 || length <= 0)
        {
            return;
        }

        // Models face along the strip and are scaled in length, so that tiling pieces leave no gaps.
        var rng = new Rng(Seed);
        int count = Math.Max(1, (int)MathF.Round(length / Spacing));
        var direction = To - From + new Vector3(0, length * Slope, 0);
        var orientation = Matrix4x4.CreateScale(1, 1, length / count / Spacing * Overlap) * Matrix4x4.CreateFromQuaternion(Angles.LookRotation(direction));
        for (int i = 0; i < count; i++)
        {
            var local = orientation;
            local.Translation = Vector3.Lerp(From, To, (i + 0.5f) / count);
            _placements.Add((Models[Seed == 0 ? i % Models.Length : rng.NextInt(Models.Length)], local));
        }
    }
}
