using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

/// <summary>
/// Turns the pointer into moves: a press on the board or a drag from a tool's button aims, and the release digs.
/// Dialogs and the debug console cover the board, so they pause digging by themselves.
/// </summary>
public sealed class MineInputController
{
    private const float NoticeSeconds = 0.4f;

    private readonly MineBoardView _view;
    private readonly MineCellEffectorVisualsController _toolbar;
    private MineCellEffectorButton _selected;
    private GridPosition _pressedCell;
    private bool _isDraggingTool, _isPressStale;
    private double _lastMoveTime = double.MinValue, _openTime;

    public MineInputController(MineBoardView view, MineCellEffectorVisualsController toolbar)
    {
        _view = view;
        _toolbar = toolbar;
        _selected = toolbar.PickaxeMineEffectorButton;
        view.Pressed += touch => HandlePointerDown(touch.Position);
        view.Dragged += touch =>
        {
            if (!_isPressStale)
            {
                ProcessAffectedCoordinates(touch.Position);
            }
        };
        view.Released += touch =>
        {
            if (!_isPressStale)
            {
                HandlePointerUp(touch.Position, isTap: view.WorldToGridPosition(touch.Position) == _pressedCell);
            }
        };
        foreach (var button in toolbar.Buttons)
        {
            button.Clicked += () => OnButtonClicked(button);
            button.DragBegan += _ => HandleDragStart(button);
            button.Dragged += touch => HandlePointerDrag(touch.Position);
            button.DragEnded += touch => HandleDragEnd(touch.Position);
        }
    }

    /// <summary>While set, no other cell can be dug and the boosters are locked. It is never saved, so it cannot outlast a visit.</summary>
    public GridPosition? ForcedCell
    {
        get;
        set
        {
            field = value;
            ResetAim();
            _toolbar.Buttons.ForEach(button => button.Interactable = value == null || !button.MineCellEffector.IsBooster);
        }
    }

    public MineCellEffector SelectedTool => _selected.MineCellEffector;

    private static MineBoard Board => MineManager.Instance.MineBoard;

    public void Init()
    {
        ForcedCell = null;
        _openTime = Time.Real;
        _isDraggingTool = false;
        _selected.OnDragEnd();
        SelectCellEffector(_toolbar.PickaxeMineEffectorButton);
    }

    /// <summary>Removes every border but that of the forced cell.</summary>
    public void ResetAim()
    {
        _view.ClearAim();
        if (ForcedCell is { } cell && !_view.IsBoardAnimationPlaying)
        {
            _view[cell].OnEffectorEnter(SelectedTool);
        }
    }

    private void SelectCellEffector(MineCellEffectorButton selected)
    {
        _selected = selected;
        _toolbar.Buttons.ForEach(static button => button.OnDeselect());
        selected.OnSelect();
    }

    private void OnButtonClicked(MineCellEffectorButton button)
    {
        if (_view.IsBoardAnimationPlaying)
        {
            return;
        }

        if (button.OffersVideo)
        {
            button.ShowRewarded();
        }
        else
        {
            SelectCellEffector(button);
        }
    }

    private void HandlePointerDown(Vector2 point)
    {
        _isPressStale = Time.Real < Math.Max(_openTime, _view.LastScrollTime) + Host.Current.Options.ReactionSeconds; // meant for what was there before
        _pressedCell = _view.WorldToGridPosition(point);
        if (!_isPressStale)
        {
            ProcessAffectedCoordinates(point);
        }
    }

    private void HandleDragStart(MineCellEffectorButton button)
    {
        _isDraggingTool = button.CanInteract && !button.OffersVideo && !_view.IsBoardAnimationPlaying;
        if (_isDraggingTool)
        {
            SelectCellEffector(button);
            button.SiblingIndex = int.MaxValue; // its picture passes over the other buttons
        }
    }

    private void HandlePointerDrag(Vector2 point)
    {
        if (_isDraggingTool)
        {
            _selected.OnDrag(point);
            ProcessAffectedCoordinates(point);
        }
    }

    private void HandleDragEnd(Vector2 point)
    {
        if (_isDraggingTool)
        {
            _isDraggingTool = false;
            _selected.OnDragEnd();
            HandlePointerUp(point, isTap: false);
        }
    }

    private void ProcessAffectedCoordinates(Vector2 point)
    {
        ResetAim();
        if (_view.WorldToGridPosition(point) is { IsVisible: true } target && !_view.IsBoardAnimationPlaying)
        {
            SelectedTool.GetAffectedCoordinates(target).ForEach(step => step.ForEach(position => _view[position].OnEffectorEnter(SelectedTool)));
        }
    }

    /// <param name="isTap">Only a tap opens a chest; a selected booster is used either way.</param>
    private void HandlePointerUp(Vector2 point, bool isTap)
    {
        ResetAim();

        // A dialog or a tutorial may have covered the board since the press.
        if (_view.WorldToGridPosition(point) is not { IsVisible: true } target || _view.IsBoardAnimationPlaying || Input.HitTest(point) != _view || (ForcedCell ?? target) != target)
        {
            return;
        }

        bool claims = isTap && Board.HasClaimableChest(target);
        if (claims)
        {
            ClaimChest(target);
        }

        if (Board.OnBoardChanged(SelectedTool, target) is { } move)
        {
            _lastMoveTime = Time.Real;
            _view.ClearAim();
            _view.Play(move);
            _toolbar.RefreshView();
            SelectCellEffector(_toolbar.PickaxeMineEffectorButton);
        }
        else if (!claims)
        {
            Refuse(target);
        }
    }

    private void ClaimChest(GridPosition position)
    {
        var rewards = Board.Claim(position);
        foreach (var cell in MineGrid.GetAllCells())
        {
            _view[cell].UpdateView(); // a large chest is drawn by one of its cells
        }

        _toolbar.RefreshView();
        UIManager.Instance.RewardDisplayController.DisplayRewards(rewards, includeToExitParticles: [RewardType.TalentTicket1, RewardType.TalentTicket2]);
    }

    private void Refuse(GridPosition target)
    {
        if (!_selected.IsAffordable())
        {
            if (SelectedTool.GetAffectedCoordinates(target).Exists(static step => step.Exists(Board.HasInteractableBrick)))
            {
                MinePanel.OpenOutOfPickaxeOfferDialog();
            }
        }
        else if (Time.Real - _lastMoveTime > Modal.ReactionSeconds) // a fast tap may come after its brick has broken
        {
            TryShowNotificationMessage(_view[target]);
        }
    }

    private void TryShowNotificationMessage(CellItem cell)
    {
        if (cell.HasChest)
        {
            return;
        }

        string notice = cell.Cell.IsBrick() ? "Cannot use on dark spaces!" : "Cannot use on blank cells!";
        UIManager.Instance.NotificationBoxController.DisplayNotification(notice, _view, NotificationBoxAnchor.Center, 0, NoticeSeconds);
    }
}
