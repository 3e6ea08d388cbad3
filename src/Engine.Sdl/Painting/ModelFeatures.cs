namespace Engine;

/// <summary>Optional features of the model shader. Each combination is compiled as its own variant, because vertex cost dominates.</summary>
[Flags]
internal enum ModelFeatures
{
    None = 0,

    /// <summary>Skinning.</summary>
    Bones = 1,

    /// <summary>Nine-slice style stretching.</summary>
    Stretch = 2,

    /// <summary>Colours come from a texture.</summary>
    Textured = 4,

    /// <summary>Fog by height instead of distance.</summary>
    Backdrop = 8,
}
