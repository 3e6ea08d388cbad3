using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>A grid of equal tiles in its object's XY plane, each with a status.</summary>
public sealed class Grid : Component
{
    private GridStatus[,] _statusMatrix = new GridStatus[0, 0];

    public int Column { get; init; } = 3;

    public int Row { get; init; } = 3;

    public float Width { get; init; } = 1;

    public float Height { get; init; } = 1;

    /// <summary>Centers the rows on the object.</summary>
    public bool CenterX { get; init; } = true;

    /// <summary>Centers the columns on the object.</summary>
    public bool CenterY { get; init; } = true;

    public void GenerateGrid() => _statusMatrix = new GridStatus[Column, Row];

    public void SetTileStatus(int x, int y, GridStatus status) => _statusMatrix[x, y] = status;

    public GridStatus GetTileStatus(int column, int row) => _statusMatrix[column, row];

    /// <summary>Returns the tile's center in world space.</summary>
    public Vector3 GetTilePosition(int column, int row)
    {
        float right = (column + 0.5f - (CenterY ? Column * 0.5f : 0)) * Width;
        float up = (row + 0.5f - (CenterX ? Row * 0.5f : 0)) * Height;
        var rotation = Object.WorldRotation;
        return Object.WorldPosition + Vector3.Transform(new Vector3(right, up, 0), rotation);
    }

    protected override void OnCreated() => GenerateGrid();
}
