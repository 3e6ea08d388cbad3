using System.Numerics;
using Engine;
using Game.Extras;

namespace Game.Tools;

/// <summary>Debug view of a grid: its lines, and the coordinates and status of each tile.</summary>
internal sealed class GridPreview : SceneObject
{
    private const float Height = 8;

    private readonly Grid _grid = new() { Column = 4, Row = 6 };
    private readonly Canvas _labels = new();

    public GridPreview()
    {
        Components = [_grid];
        Children = [new Camera { OrthographicHeight = Height, LocalPosition = new(0, 0, -50), Far = 100 }, _labels];
    }

    protected override void OnFirstFrame()
    {
        var low = _grid.GetTilePosition(0, 0);
        var high = _grid.GetTilePosition(_grid.Column - 1, _grid.Row - 1);
        var half = new Vector3(_grid.Width, _grid.Height, 0) / 2;
        for (int column = 0; column <= _grid.Column; column++)
        {
            float x = low.X - half.X + column * _grid.Width;
            AddLine(new(x, low.Y - half.Y, 0), new(x, high.Y + half.Y, 0));
        }

        for (int row = 0; row <= _grid.Row; row++)
        {
            float y = low.Y - half.Y + row * _grid.Height;
            AddLine(new(low.X - half.X, y, 0), new(high.X + half.X, y, 0));
        }

        for (int tile = 0; tile < _grid.Column * _grid.Row; tile++)
        {
            int column = tile % _grid.Column;
            int row = tile / _grid.Column;
            _grid.SetTileStatus(column, row, (GridStatus)(tile % 3));
            LabelTile(column, row);
        }
    }

    private void AddLine(Vector3 from, Vector3 to) => Add(new LineView { From = from, To = to, Width = 0.04f });

    private void LabelTile(int column, int row)
    {
        var position = _grid.GetTilePosition(column, row) * (Screen.Size.Y / Height);
        var status = _grid.GetTileStatus(column, row);
        var style = status switch
        {
            GridStatus.Available => GUIStyles.PositiveGUIStyle,
            GridStatus.Taken => GUIStyles.NegativeGUIStyle,
            _ => GUIStyles.NeutralGUIStyle,
        };
        AddLabel(GUIStyles.DefaultGUIStyle.CreateLabel($"{column}, {row}"), 18);
        AddLabel(style.CreateLabel(status.ToString()), -18);

        void AddLabel(Label label, float height)
        {
            label.Position = new(position.X, position.Y + height);
            label.Size = new(200, 34);
            _labels.Add(label);
        }
    }
}
