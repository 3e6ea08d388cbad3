using System.Numerics;
using Game.Tutorials;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>The forced first moves. They end early if the next one can't be made, for instance in a mine that was visited before.</summary>
public sealed class MineGameplayTutorial(MinePanel panel)
{
    /// <summary>Breaking the second brick shifts the board, which brings the third to the same position.</summary>
    private static readonly GridPosition[] _tutorialBrickCoordinates = [new(6, 4), new(7, 4), new(7, 4)];

    private int _nextStage;
    private MineCellData? _brick;

    /// <summary>The canvas position of the brick to break.</summary>
    public Vector2? Target => panel.InputController.ForcedCell is { } cell ? panel.BoardView.ToCanvas(cell) : null;

    /// <summary>Moves on once the current brick is broken. Call every frame.</summary>
    /// <returns>True when the forced moves are over.</returns>
    public bool Advance()
    {
        bool canDig = MineCellEffector.Pickaxe.IsAffordable && MineManager.Instance.IsMineEnvironmentActive;
        if (canDig && (panel.BoardView.IsBoardAnimationPlaying || _brick?.IsBrick() == true))
        {
            return false;
        }

        var (board, hand) = (MineManager.Instance.MineBoard, TutorialManager.Instance.Overlay.HandImage);
        if (!canDig || _nextStage == _tutorialBrickCoordinates.Length || !board.HasInteractableBrick(_tutorialBrickCoordinates[_nextStage]))
        {
            (panel.InputController.ForcedCell, _brick, _nextStage) = (null, null, _tutorialBrickCoordinates.Length);
            hand.Hide();
            return true;
        }

        var cell = _tutorialBrickCoordinates[_nextStage++];
        (panel.InputController.ForcedCell, _brick) = (cell, board.MineGrid[cell]);
        hand.Drag(panel.Toolbar.Buttons[0].GetCanvasCenter(), panel.BoardView.ToCanvas(cell));
        return false;
    }
}
