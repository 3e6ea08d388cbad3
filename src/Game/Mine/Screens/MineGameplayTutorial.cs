using System.Numerics;
using Game.Tutorials;
using Game.Tutorials.Screens;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>The forced first moves. They end early if the next one can't be made, for instance in a mine that was visited before.</summary>
public sealed class MineGameplayTutorial(MinePanel panel)
{
    /// <summary>Breaking the second brick shifts the board, which brings the third to the same position.</summary>
    private static readonly GridPosition[] _tutorialBrickCoordinates = [new(6, 4), new(7, 4), new(7, 4)];

    private int _currentTutorialStage = -1;
    private MineCellData? _brick;
    private bool _isHintShown;

    /// <summary>The canvas position of the brick to break.</summary>
    public Vector2? Target => panel.InputController.ForcedCell is { } cell ? panel.BoardView.GridToWorldPosition(cell) : null;

    public bool IsForceClickTutorialStageActive => _brick != null;

    private static TutorialHand Hand => TutorialManager.Instance.Overlay.HandImage;

    /// <summary>Moves on once the current brick is broken. Call every frame.</summary>
    /// <returns>True when the forced moves are over.</returns>
    public bool Advance()
    {
        // The rules are ahead of the replay, so the next brick is known before a quick tap can break it.
        bool canDig = panel.Toolbar.PickaxeMineEffectorButton.IsAffordable() && MineManager.Instance.IsMineEnvironmentActive;
        if (!canDig || _brick?.IsBrick() != true)
        {
            IncrementStageIndex(canDig);
        }

        if (!_isHintShown && !panel.BoardView.IsBoardAnimationPlaying && Target is { } target)
        {
            _isHintShown = true;
            panel.InputController.ResetAim();
            Hand.Drag(panel.Toolbar.PickaxeMineEffectorButton.GetCanvasCenter(), target);
        }

        return !IsForceClickTutorialStageActive;
    }

    private void IncrementStageIndex(bool canDig)
    {
        Hand.Hide();
        var board = MineManager.Instance.MineBoard;
        int stage = _currentTutorialStage + 1;
        bool goesOn = canDig && stage < _tutorialBrickCoordinates.Length && board.HasInteractableBrick(_tutorialBrickCoordinates[stage]);
        GridPosition? next = goesOn ? _tutorialBrickCoordinates[stage] : null;
        _currentTutorialStage = goesOn ? stage : _tutorialBrickCoordinates.Length;
        panel.InputController.ForcedCell = next;
        _brick = next is { } cell ? board.MineGrid[cell] : null;
        _isHintShown = false;
    }
}
