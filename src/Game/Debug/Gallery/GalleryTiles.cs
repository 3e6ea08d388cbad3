/*
 * Draws a small grid with lines in the world and labels on a canvas above it. The constructor puts
 * the grid, a flat camera and the canvas together; the first frame then reads the tile positions,
 * draws the borders, and gives each tile a status and two notes. World and canvas agree only
 * because Describe scales by the same Height that the camera uses.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A grid as developers see it: its lines, and the place and status of each tile.</summary>
internal sealed class GalleryTiles : SceneObject
{
    /// <summary>
    /// World units from the bottom to the top of the view, for the camera and for the conversion to
    /// canvas units alike.
    /// </summary>
    private const float Height = 8;

    private readonly Grid _grid = new() { Column = 4, Row = 6 };
    private readonly Canvas _notes = new();

    public GalleryTiles()
    {
        Components = [_grid];
        Children = [new Camera { FlatHeight = Height, LocalPosition = new(0, 0, -50), Far = 100 }, _notes];
    }

    protected override void OnFirstFrame()
    {
        var (low, high) = (_grid.GetTilePosition(0, 0), _grid.GetTilePosition(_grid.Column - 1, _grid.Row - 1));
        // Tile positions are centers, so half a tile is taken off or added to reach the outer
        // borders.
        var half = new Vector3(_grid.Width, _grid.Height, 0) / 2;
        // The loop includes the last value, as four columns need five lines; the rows likewise
        // need seven.
        for (int column = 0; column <= _grid.Column; column++)
        {
            float x = low.X - half.X + column * _grid.Width;
            Draw(new(x, low.Y - half.Y, 0), new(x, high.Y + half.Y, 0));
        }

        for (int row = 0; row <= _grid.Row; row++)
        {
            float y = low.Y - half.Y + row * _grid.Height;
            Draw(new(low.X - half.X, y, 0), new(high.X + half.X, y, 0));
        }

        for (int tile = 0; tile < _grid.Column * _grid.Row; tile++)
        {
            // Tiles are counted row by row: tile 5 is column 1, row 1, and gets status 5 % 3 = 2.
            // The status is set before Describe, which reads it back from the grid.
            var (column, row) = (tile % _grid.Column, tile / _grid.Column);
            _grid.SetTileStatus(column, row, (GridStatus)(tile % 3));
            Describe(column, row);
        }
    }

    private void Draw(Vector3 from, Vector3 to) => Add(new LineView { From = from, To = to, Width = 0.04f });

    private void Describe(int column, int row)
    {
        // On a screen 1920 high one world unit is 1920 / 8 = 240 on the canvas.
        var place = _grid.GetTilePosition(column, row) * (Screen.Size.Y / Height);
        var status = _grid.GetTileStatus(column, row);
        var style = status switch
        {
            GridStatus.Available => GUIStyles.PositiveGUIStyle,
            GridStatus.Taken => GUIStyles.NegativeGUIStyle,
            _ => GUIStyles.NeutralGUIStyle,
        };
        Put(GUIStyles.DefaultGUIStyle.Write($"{column}, {row}"), 18);
        Put(style.Write(status.ToString()), -18);

        void Put(Label label, float height)
        {
            (label.Position, label.Size) = (new(place.X, place.Y + height), new(200, 34));
            _notes.Add(label);
        }
    }
}
