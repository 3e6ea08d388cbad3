namespace Engine;

/// <summary>The triangles of one instance, and the tiles that they may cover.</summary>
internal readonly record struct TriangleSpan(int First, int Count, TileRange Tiles);
