using System.Numerics;
using Game.Core;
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
    private readonly MineToolbar _toolbar;
    private MineCellEffectorButton _selected;
    private bool _isDraggingTool;

    public MineInputController(MineBoardView view, MineToolbar toolbar)
    {
        (_view, _toolbar, _selected) = (view, toolbar, toolbar.Buttons[0]);
        view.Pressed = view.Dragged = touch => Aim(touch.Position);
        view.Released = touch => Drop(touch.Position);
        foreach (var button in toolbar.Buttons)
        {
            button.Clicked = () => OnButtonClicked(button);
            button.DragBegan = _ => BeginDrag(button);
            button.Dragged = touch => Drag(touch.Position);
            button.DragEnded = touch => EndDrag(touch.Position);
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
            _toolbar.Buttons.ForEach(button => button.Interactable = value == null || !button.Tool.IsBooster);
        }
    }

    public MineCellEffector SelectedTool => _selected.Tool;

    private static MineBoard Board => MineManager.Instance.MineBoard;

    public void Init()
    {
        (ForcedCell, _isDraggingTool) = (null, false);
        _selected.ReturnPicture();
        Select(_toolbar.Buttons[0]);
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

    private void Select(MineCellEffectorButton selected)
    {
        _selected = selected;
        _toolbar.Buttons.ForEach(button => button.SetSelected(button == selected));
    }

    private void OnButtonClicked(MineCellEffectorButton button)
    {
        if (button.OffersVideo)
        {
            button.ShowRewarded();
        }
        else
        {
            Select(button);
        }
    }

    private void BeginDrag(MineCellEffectorButton button)
    {
        _isDraggingTool = button.CanInteract && !button.OffersVideo;
        if (_isDraggingTool)
        {
            Select(button);
            button.SiblingIndex = int.MaxValue; // its picture passes over the other buttons
        }
    }

    private void Drag(Vector2 point)
    {
        if (_isDraggingTool)
        {
            _selected.DragPictureTo(point);
            Aim(point);
        }
    }

    private void EndDrag(Vector2 point)
    {
        if (_isDraggingTool)
        {
            _isDraggingTool = false;
            _selected.ReturnPicture();
            Drop(point);
        }
    }

    private void Aim(Vector2 point)
    {
        ResetAim();
        if (_view.ToGrid(point) is { IsVisible: true } target && !_view.IsBoardAnimationPlaying)
        {
            SelectedTool.GetAffectedCoordinates(target).ForEach(step => step.ForEach(position => _view[position].OnEffectorEnter(SelectedTool)));
        }
    }

    private void Drop(Vector2 point)
    {
        ResetAim();
        if (_view.ToGrid(point) is not { IsVisible: true } target || _view.IsBoardAnimationPlaying || !_view.ActiveInScene || (ForcedCell ?? target) != target)
        {
            return;
        }

        if (Board.HasClaimableChest(target))
        {
            ClaimChest(target);
        }
        else if (Board.TryMove(SelectedTool, target) is { } move)
        {
            _view.ClearAim();
            _view.Play(move);
            _toolbar.RefreshView();
            Select(_toolbar.Buttons[0]);
        }
        else
        {
            Refuse(target);
        }
    }

    private void ClaimChest(GridPosition position)
    {
        var rewards = Board.TryClaimChest(position);
        _view[position].ShowContents();
        _toolbar.RefreshView();
        UIManager.Instance.RewardDisplayController.DisplayRewards(rewards, includeToExitParticles: [RewardType.TalentTicket1, RewardType.TalentTicket2]);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: false);
    }

    private void Refuse(GridPosition target)
    {
        if (SelectedTool.GetAffectedCoordinates(target).Exists(static step => step.Exists(Board.HasInteractableBrick)))
        {
            UIManager.Instance.GetDialog<OutOfPickaxeOfferDialog>().Init();
        }
        else if (!SelectedTool.IsBooster)
        {
            var cell = Board.MineGrid[target];
            string notice = cell.IsBrick() ? "Cannot use on dark spaces!" : Board.HasChest(cell) ? "Dig your way to the chest!" : "Cannot use on blank cells!";
            _view[target].Shake();
            FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact, isAvailableInAndroid: false);
            UIManager.Instance.NotificationBoxController.DisplayNotification(notice, _view, NotificationBoxAnchor.Center, 0, NoticeSeconds);
        }
    }
}
