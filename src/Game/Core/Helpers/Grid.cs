using System.Numerics;
using Engine;

namespace Game;

/// <summary>Equal tiles over the plane of its object, each with a status.</summary>
public sealed class Grid : Component
{
    private GridStatus[,] _statusMatrix = new GridStatus[0, 0];

    public int Column { get; init; } = 3;

    public int Row { get; init; } = 3;

    public float Width { get; init; } = 1;

    public float Height { get; init; } = 1;

    /// <summary>The object stands in the middle of the rows.</summary>
    public bool CenterX { get; init; } = true;

    /// <summary>The object stands in the middle of the columns.</summary>
    public bool CenterY { get; init; } = true;

    public void GenerateGrid() => _statusMatrix = new GridStatus[Column, Row];

    public void SetTileStatus(int x, int y, GridStatus status) => _statusMatrix[x, y] = status;

    public GridStatus GetTileStatus(int column, int row) => _statusMatrix[column, row];

    /// <summary>The middle of a tile in the world.</summary>
    public Vector3 GetTilePosition(int column, int row)
    {
        float right = (column + 0.5f - (CenterY ? Column * 0.5f : 0)) * Width;
        float up = (row + 0.5f - (CenterX ? Row * 0.5f : 0)) * Height;
        var rotation = Object.WorldRotation;
        return Object.WorldPosition + Vector3.Transform(new Vector3(right, up, 0), rotation);
    }

    protected override void OnCreated() => GenerateGrid();
}
