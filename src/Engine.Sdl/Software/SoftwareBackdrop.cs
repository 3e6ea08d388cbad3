/*
 * Paints the area around the game's viewport with a glow that fades outwards and has faint rays.
 * Draw compares the current look with the last one and, if needed, stores look and target before
 * the threads start, because PaintRow reads both from the fields.
 */
using System.Numerics;

namespace Engine;

/// <summary>The same as <see cref="BackdropRenderer"/>. The window keeps it, so it is drawn only when it changes.</summary>
internal sealed unsafe class SoftwareBackdrop
{
    private readonly Action<int> _paintRow;
    private Appearance _appearance;
    private PixelTarget _target;
    private uint _corner;

    public SoftwareBackdrop() => _paintRow = PaintRow;

    public void Draw(Frame frame, in PixelTarget target, ParallelWork work)
    {
        var window = new Vector2(target.Width, target.Height);
        var game = PixelRects.Scale(frame.GameViewport, window);
        var appearance = new Appearance(window, game, BackdropRenderer.ColorOf(frame));
        // An equal look isn't enough: if the first pixel no longer holds what was painted, the
        // target's contents have changed and must be painted again.
        if (game.Size == window || (appearance == _appearance && *target.RowAt(0) == _corner)) // the pixels of a new window are black
        {
            return;
        }

        (_appearance, _target) = (appearance, target);
        work.Run(target.Height, _paintRow);
        _corner = *target.RowAt(0);
    }

    private void PaintRow(int fromTop)
    {
        var game = _appearance.Game;
        int y = _target.Height - 1 - fromTop;
        bool isBeside = y >= game.Y && y < game.Top;
        PaintPixels(fromTop, 0, isBeside ? (int)game.X : _target.Width);
        // In rows above or below the game the first call has painted everything, and this range is
        // empty.
        PaintPixels(fromTop, isBeside ? (int)game.Right : _target.Width, _target.Width);
    }

    private void PaintPixels(int fromTop, int first, int end)
    {
        uint* row = _target.RowAt(fromTop);
        for (int x = first; x < end; x++)
        {
            row[x] = _target.Convert(PackedColors.Pack(ColorAt(new(x + 0.5f, _target.Height - fromTop - 0.5f)) * 255));
        }
    }

    private Vector4 ColorAt(Vector2 pixel)
    {
        var halfGame = _appearance.Game.Size / 2;
        var position = (pixel - _appearance.Game.Center) / halfGame.Y;
        // In units of half the game's height, measured from its edges; the larger axis counts, and
        // at 1 the glow is down to about half.
        var outside = Vector2.Abs(position) - halfGame / halfGame.Y;
        // Gives 24 rays around the centre. The factor 8 with the clamp flattens the wave into
        // bands with narrow transitions, 8% brighter or darker.
        float ray = Math.Clamp(8 * MathF.Sin(24 * MathF.Atan2(position.Y, position.X)), -1, 1);
        return _appearance.Color * MathF.Exp(-0.7f * MathF.Max(outside.X, outside.Y)) * (1 + 0.08f * ray);
    }

    private readonly record struct Appearance(Vector2 Window, Rect Game, Vector4 Color);
}
