namespace Engine;

/// <summary>What a quad needs beyond one colour that blends over the picture.</summary>
[Flags]
internal enum ScreenQuadFeatures
{
    None = 0,

    /// <summary>It covers its bounds completely.</summary>
    IsRectangle = 1,

    /// <summary>The distance from the camera changes.</summary>
    IsInPerspective = 2,

    /// <summary>The corners have different colours.</summary>
    HasGradient = 4,

    IsTextured = 8,

    IsGlyph = 16,

    IsAdditive = 32,

    /// <summary>Models can hide it.</summary>
    HasDepth = 64,

    /// <summary>It hides what is drawn behind it later.</summary>
    IsSolid = 128,

    /// <summary>Repeats the texture.</summary>
    IsTiled = 256,

    /// <summary>Shows only the texture's shape, not its colours.</summary>
    IsSilhouette = 512,
}
