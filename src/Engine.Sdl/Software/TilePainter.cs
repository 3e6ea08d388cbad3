/*
 * Paints one pass at a time by running PaintTile for each tile number on the worker threads. Paint
 * stores the frame, pass and target in fields that the threads only read, while the pixels of a
 * tile live on the stack of the thread that draws it. PaintTile goes through the pass's batches in
 * order, skips those that don't touch the tile, and copies the finished tile to the target.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Draws the picture of a <see cref="TilePass"/>, each tile from its sky to its last quad before the next.</summary>
internal sealed unsafe class TilePainter
{
    private const int Alignment = 64;

    private readonly ScreenGeometry _geometry;
    private readonly Action<int> _paintTile;
    private Frame _frame = new();
    private TilePass _pass;
    private PixelTarget _target;

    public TilePainter(ScreenGeometry geometry) => (_geometry, _paintTile) = (geometry, PaintTile);

    public void Paint(Frame frame, in TilePass pass, in PixelTarget target, ParallelWork work)
    {
        (_frame, _pass, _target) = (frame, pass, target);
        // The threads read the fields set above, so they must not change until the last tile is
        // done.
        work.Run(pass.TileCount, _paintTile);
    }

    /// <summary>
    /// The stack memory isn't zeroed, so a tile holds random colours and depths until a SetView
    /// batch clears it. That batch has to come before the others of the pass.
    /// </summary>
    [SkipLocalsInit]
    private void PaintTile(int index)
    {
        byte* memory = stackalloc byte[Tile.Pixels * (sizeof(uint) + sizeof(float)) + Alignment];
        // Rounds up to a multiple of 64, for which the extra 64 bytes leave room. The colours take
        // 4096 * 4 = 16384 bytes, also a multiple of 64, so the depths behind them are aligned
        // too.
        uint* colors = (uint*)((nint)(memory + Alignment - 1) & -Alignment);
        // Tiles are numbered by row from the bottom left. With 20 columns, tile 25 is in row 1,
        // column 5.
        var (row, column) = Math.DivRem(index, _pass.Columns);
        var tile = new Tile(column * Tile.Size, row * Tile.Size, colors, (float*)(colors + Tile.Pixels));
        foreach (ref readonly var batch in _geometry.Batches[_pass.FirstBatch.._pass.EndBatch])
        {
            if (batch.Tiles.Contains(column, row))
            {
                Paint(tile, batch, column, row);
            }
        }

        _target.Write(tile, _pass);
    }

    private void Paint(Tile tile, in DrawBatch batch, int column, int row)
    {
        // The texture is tested first, because models that have one are drawn as quads too.
        if (batch.Texture != null)
        {
            PaintQuads(tile, batch, column, row);
        }
        else if (batch.Kind == DrawCommandKind.SetView)
        {
            tile.Clear(new SkyGradient(_frame.Views[batch.View]), _pass.Height);
        }
        else
        {
            PaintModels(tile, batch, column, row);
        }
    }

    private void PaintQuads(Tile tile, in DrawBatch batch, int column, int row)
    {
        var filler = new QuadFiller(tile);
        foreach (ref readonly var quad in _geometry.QuadsOf(batch))
        {
            if (quad.Bounds.Tiles.Contains(column, row))
            {
                filler.Fill(quad);
            }
        }
    }

    private void PaintModels(Tile tile, in DrawBatch batch, int column, int row)
    {
        var filler = new TriangleFiller(tile, batch.Kind == DrawCommandKind.TransparentModels);
        for (int i = batch.First; i < batch.First + batch.Count; i++)
        {
            foreach (ref readonly var triangle in _geometry.TrianglesOf(i, column, row))
            {
                // The triangles found for an instance can still lie in other tiles, so each is
                // tested by its own range.
                if (triangle.Tiles.Contains(column, row))
                {
                    filler.Fill(triangle);
                }
            }
        }
    }
}
