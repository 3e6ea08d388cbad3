namespace Engine;

/// <summary>A level of detail: a simplified mesh that looks like the model up to a size on screen.</summary>
internal readonly record struct Lod(LodSide Side, float PixelsPerUnit, Model Mesh);
