namespace Engine;

/// <summary>The opaque models of one view, drawn in software, tile by tile.</summary>
/// <param name="view">The view's index in the frame.</param>
/// <param name="area">In pixels of the window or the view's target.</param>
internal readonly struct SoftwarePicture(int view, Rect area)
{
    /// <summary>The width and height of a tile in pixels: its colours and depths fit into the cache of a core.</summary>
    public const int TileSize = 64;

    public int View => view;

    public int X => (int)area.X;

    public int Y => (int)area.Y;

    public int Width => (int)area.Width;

    public int Height => (int)area.Height;

    /// <summary>The length of a row in the buffers; its last tile is complete there.</summary>
    public int Stride => Columns * TileSize;

    public int Columns => (Width + TileSize - 1) / TileSize;

    public int Rows => (Height + TileSize - 1) / TileSize;

    /// <summary>The positions of the first pixel and tile among those of all pictures.</summary>
    public int FirstPixel { get; init; }

    public int FirstTile { get; init; }

    public int EndPixel => FirstPixel + Stride * Height;

    public int EndTile => FirstTile + Columns * Rows;

    public (int Column, int Row) TileAt(int index) => ((index - FirstTile) % Columns, (index - FirstTile) / Columns);
}
