namespace Engine;

/// <summary>The opaque models of one view, drawn in software. Its tiles lie one after another in the buffers, each row by row, which suits the caches.</summary>
/// <param name="view">The view's index in the frame.</param>
/// <param name="area">In pixels of the window or the view's target.</param>
internal readonly struct SoftwarePicture(int view, Rect area)
{
    /// <summary>The width and height of a tile in pixels.</summary>
    public const int TileSize = 64;

    public const int TilePixels = TileSize * TileSize;

    public int View => view;

    public int Width => (int)area.Width;

    public int Height => (int)area.Height;

    public int Columns => (Width + TileSize - 1) / TileSize;

    public int Rows => (Height + TileSize - 1) / TileSize;

    /// <summary>The position among the tiles of all pictures.</summary>
    public int FirstTile { get; init; }

    public int EndTile => FirstTile + Columns * Rows;
}
