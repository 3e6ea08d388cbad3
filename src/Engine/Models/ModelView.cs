using System.Numerics;

namespace Engine;

/// <summary>Shows a model where its object stands. Views of one model are drawn together.</summary>
public sealed class ModelView : Component
{
    public Model? Model { get; set; }

    /// <summary>What the model's colours are multiplied with. With an alpha below 1 it is translucent.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>A translucent colour over the model: white for a hit, blue for frost.</summary>
    public Color Cover { get; set; } = Color.Clear;

    /// <summary>How often the model's picture repeats, and by how much it is moved.</summary>
    public Vector4 TilingAndOffset { get; set; } = new(1, 1, 0, 0);

    /// <summary>The share of its width, from the left, that shows its own colours. The rest is covered by <see cref="Empty"/>.</summary>
    public float Fill { get; set; } = 1;

    public Color Empty { get; set; } = new(0.1f, 0.1f, 0.2f, 0.75f);

    /// <summary>The size to fill, in metres, with ends that keep their shape. Null for the model's own.</summary>
    public Vector3? Stretch { get; set; }

    /// <summary>The radius of a soft shadow on the ground, at the height of its object. 0 for none.</summary>
    public float Shadow { get; set; }

    /// <summary>An object that follows a bone, to hang things on.</summary>
    public SceneObject Socket(string bone) => throw new NotImplementedException(bone);
}
