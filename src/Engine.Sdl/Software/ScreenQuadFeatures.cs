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
}
