/*
 * Builds its elements once in the constructor and afterwards only scales and slides their
 * containers. The faint blocks behind the board and the stronger ones beside it share one
 * container, which MoveBackgroundUp slides by a single block, while timbers and lanterns sit in
 * another that stays put.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>The background: a dark shaft between two endless walls that scroll with the board.</summary>
public sealed class MineBoardBackgroundMover : Element
{
    private const int BlocksPerWall = 19;
    private const float BlockSize = MineBoardView.Pitch;

    private readonly Element _walls = new() { Anchor = Anchor.Bottom, HitTest = HitTestMode.None };

    private readonly Element _props = new() { Anchor = Anchor.Top, Position = new(0, -MinePanel.HeaderHeight), HitTest = HitTestMode.None };

    public MineBoardBackgroundMover()
    {
        Anchor = Anchor.Fill;
        Children = [new Image { Anchor = Anchor.Fill, Color = Color.FromHex("#3A2545") }, _walls];
        for (int i = 0; i < MineGrid.Columns * BlocksPerWall; i++)
        {
            // Centres the columns on zero and starts one row below the bottom anchor, so that this
            // spare row fills the gap when the walls slide up.
            var position = new Vector2(i % MineGrid.Columns - (MineGrid.Columns - 1) / 2f, i / MineGrid.Columns - 1) * BlockSize;
            _walls.Add(new Kit.Icon("brick_stone", BlockSize + 2) { Color = new(0.5f, 0.36f, 0.45f, 0.16f), Position = position });
        }

        Add(new Kit.Glow(1500, 0.2f) { Color = Color.FromHex("#FFB060"), Position = new(0, 260) });
        for (int i = 0; i < 2 * BlocksPerWall; i++)
        {
            // Even numbers go left and odd ones right, and i / 2 gives both the same row: 0 and 1
            // land in row -1, 2 and 3 in row 0.
            float x = (i % 2 == 0 ? -1 : 1) * (MineBoardView.Width / 2 + 14 + BlockSize / 2);
            _walls.Add(new Kit.Icon("brick_stone", BlockSize + 2) { Color = new(0.4f, 0.36f, 0.42f), Position = new(x, (i / 2 - 1) * BlockSize) });
        }

        Add(_props);
        AddPitProp(-1);
        AddPitProp(1);
    }

    /// <summary>The scale of the board between the walls.</summary>
    public float Zoom
    {
        set => _walls.LocalScale = _props.LocalScale = new(value);
    }

    /// <summary>All blocks look alike, so every move starts from the same place.</summary>
    public void MoveBackgroundUp()
    {
        Tween.KillAll(_walls);
        // The slide is in the parent's units, where a block is scaled too: at a zoom of 0.8 it
        // covers 140 * 0.8 = 112.
        _walls.SlideTo(new(0, BlockSize * _walls.LocalScale.Y), MineBoardView.ShiftSeconds).From(Vector2.Zero).Ease(Ease.Linear);
    }

    /// <summary>A timber along one wall, and a lantern beside the depth meter.</summary>
    private void AddPitProp(int side)
    {
        var lantern = new Vector2(side * 340, -66);
        _props.Add(new Kit.Panel("timber") { Pivot = new(0.5f, 1), Position = new(side * (MineBoardView.Width / 2 + 30), 0), Size = new(40, BlocksPerWall * BlockSize) });
        _props.Add(new Kit.Glow(760, 0.45f) { Color = Color.FromHex("#FFB040"), Position = lantern, Components = [new ScaleUpAndDown { ScaleMultiplier = 1.08f }] });
        _props.Add(new Kit.Icon("lantern", 160) { Position = lantern });
    }
}
