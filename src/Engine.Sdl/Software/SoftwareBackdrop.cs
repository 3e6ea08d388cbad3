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
        var appearance = new Appearance(window, game, BackdropRenderer.TopColorOf(frame), BackdropRenderer.BottomColorOf(frame));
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
        const float CellsPerUnit = 4.5f;
        var halfGame = _appearance.Game.Size / 2;
        var position = (pixel - _appearance.Game.Center) / halfGame.Y;
        var color = Vector4.Lerp(_appearance.Bottom, _appearance.Top, Math.Clamp(position.Y * 0.5f + 0.5f, 0, 1));

        // A honeycomb is two interleaved rectangular grids; the nearer centre owns the pixel.
        var period = new Vector2(1, 1.7320508f);
        var cell = position * CellsPerUnit / period;
        var first = Vector2.Abs((cell - new Vector2(MathF.Floor(cell.X), MathF.Floor(cell.Y)) - new Vector2(0.5f)) * period);
        var second = period / 2 - first;
        var offset = first.LengthSquared() < second.LengthSquared() ? first : second;
        float radius = MathF.Max(offset.X, Vector2.Dot(offset, period / 2));

        // The cells shrink with their distance from the game, like a halftone.
        var outside = Vector2.Abs(position) - halfGame / halfGame.Y;
        float distance = MathF.Max(outside.X, outside.Y);
        float size = 0.47f - 0.2f * MathF.Min(distance, 1.6f);
        float coverage = Math.Clamp((size - radius) * halfGame.Y / CellsPerUnit, 0, 1);
        float shadow = MathF.Max(0, 1 - distance * 9);
        return color * ((0.9f + 0.1f * coverage) * (1 - 0.18f * MathF.Min(distance, 1.6f)) * (1 - 0.55f * shadow * shadow));
    }

    private readonly record struct Appearance(Vector2 Window, Rect Game, Vector4 Top, Vector4 Bottom);
}
