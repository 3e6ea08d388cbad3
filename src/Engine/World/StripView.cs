using System.Numerics;

namespace Engine;

/// <summary>Repeats models between two places of its object's space: fences, trees, kerbs. Laid anew when one of them changes.</summary>
public sealed class StripView : WorldView
{
    /// <summary>Neighbours share a hair's breadth, or the sky would shine through the seam.</summary>
    private const float Overlap = 1.002f;

    private readonly List<(Model Model, Matrix4x4 Place)> laid = [];
    private (Model[] Models, Vector3 From, Vector3 To, float Spacing, int Seed) layout;

    /// <summary>Set a new list to change it.</summary>
    public Model[] Models { get; set; } = [];

    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    /// <summary>Metres from one to the next, about: they fill the way evenly.</summary>
    public float Spacing { get; set; } = 1;

    /// <summary>Which of the models stands where. 0 takes them in turn.</summary>
    public int Seed { get; set; }

    internal override void Draw(WorldPainter painter)
    {
        var wanted = (Models, From, To, Spacing, Seed);
        if (layout != wanted)
        {
            layout = wanted;
            Lay();
        }

        ref readonly var world = ref Object.World;
        foreach (var (model, place) in laid)
        {
            var there = place * world;
            if (painter.Sees(model, model.Bounds.Size, there))
            {
                painter.Add(model, there, Color.White);
            }
        }
    }

    private void Lay()
    {
        laid.Clear();
        float length = Vector3.Distance(From, To);
        if (Models.Length == 0 || Spacing <= 0 || length <= 0)
        {
            return;
        }

        // They look along the way and are made a little longer or shorter, so that what joins end to end leaves no gap.
        var dice = new Dice(Seed);
        int count = Math.Max(1, (int)MathF.Round(length / Spacing));
        var turn = Matrix4x4.CreateScale(1, 1, length / count / Spacing * Overlap) * Matrix4x4.CreateFromQuaternion(Angles.Looking(To - From));
        for (int i = 0; i < count; i++)
        {
            var place = turn;
            place.Translation = Vector3.Lerp(From, To, (i + 0.5f) / count);
            laid.Add((Models[Seed == 0 ? i % Models.Length : dice.Below(Models.Length)], place));
        }
    }
}
