namespace Engine;

/// <summary>The part of the window or of a stage's texture that some views draw to, one after another.</summary>
/// <param name="area">In pixels, from the bottom left.</param>
internal readonly struct TilePass(Texture? target, Rect area)
{
    /// <summary>The width and height of a tile in pixels.</summary>
    public const int TileSize = 64;

    /// <summary>Null for the window.</summary>
    public Texture? Target => target;

    public Rect Area => area;

    public int Width => (int)area.Width;

    public int Height => (int)area.Height;

    public int Columns => (Width + TileSize - 1) / TileSize;

    public int TileCount => Columns * ((Height + TileSize - 1) / TileSize);

    /// <summary>The range of <see cref="DrawBatch"/> that it draws.</summary>
    public int FirstBatch { get; init; }

    public int EndBatch { get; init; }
}
