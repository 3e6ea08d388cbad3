namespace Engine;

/// <summary>The part of the window or of a stage's texture that some views draw to, one after another.</summary>
/// <param name="area">In pixels, from the bottom left.</param>
internal readonly struct TilePass(Texture? target, Rect area)
{
    /// <summary>Null for the window.</summary>
    public Texture? Target => target;

    public Rect Area => area;

    public int Width => (int)area.Width;

    public int Height => (int)area.Height;

    public int Columns => (Width + Tile.Size - 1) / Tile.Size;

    public int TileCount => Columns * ((Height + Tile.Size - 1) / Tile.Size);

    /// <summary>The range of <see cref="DrawBatch"/> that it draws.</summary>
    public int FirstBatch { get; init; }

    public int EndBatch { get; init; }
}
