using System.Numerics;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Tutorials.Screens;

/// <summary>The elements that a stage highlights, and what is needed to put them back.</summary>
/// <param name="objectsToActivate">Bottom first; includes the button.</param>
public sealed class TutorialStageData(Element[] objectsToActivate, Button completeButton)
{
    private readonly Stack<(LiftHandle Handle, SceneObject Parent)> _lifts = [];
    private Vector2 _screenSize;

    public Button CompleteButton => completeButton;

    public bool IsHighlighted => _lifts.Count > 0;

    /// <summary>True if everything is shown and the button can be clicked.</summary>
    public bool IsUsable => completeButton is { CanInteract: true, Visible: true } && Page is not RevealDialog { IsOver: false } &&
        Array.TrueForAll(objectsToActivate, static element => element.ActiveInScene);

    /// <summary>False once the screen that the elements came from has closed, or the window has been resized under them.</summary>
    public bool IsHighlightValid
    {
        get
        {
            foreach (var (_, parent) in _lifts)
            {
                if (!parent.ActiveInScene)
                {
                    return false;
                }
            }

            return IsUsable && Screen.Size == _screenSize;
        }
    }

    /// <summary>The canvas rectangle around all elements.</summary>
    public Rect Bounds => Rect.FromMinMax(
        objectsToActivate.Select(static element => element.GetCorner(0)).Aggregate(Vector2.Min),
        objectsToActivate.Select(static element => element.GetCorner(2)).Aggregate(Vector2.Max));

    /// <summary>A tap-anywhere button has no outline to show.</summary>
    public bool CoversScreen => Bounds.Intersect(Screen.SafeArea).Height > Screen.Size.Y * 0.9f;

    /// <summary>False where dimming would hide what the player has just won: on a reveal that the button closes.</summary>
    public bool DimsScreen => !CoversScreen && Page?.ExitButton != completeButton;

    private FullScreenDialog? Page => completeButton.FindInParents<FullScreenDialog>();

    /// <summary>Scrolls the button into view if a list has cut it off.</summary>
    public void RevealButton()
    {
        for (var ancestor = completeButton.Parent; ancestor != null; ancestor = ancestor.Parent)
        {
            if (ancestor is ScrollView view && !view.Contains(completeButton.GetCanvasCenter()))
            {
                view.FocusOnItem(completeButton);
            }
        }
    }

    public void HighlightObjects(Element highlightParent)
    {
        _screenSize = Screen.Size;
        foreach (var element in objectsToActivate)
        {
            var parent = element.Parent!;
            _lifts.Push((element.LiftTo(highlightParent), parent));
        }
    }

    /// <summary>In reverse order, so that siblings get their old indices.</summary>
    public void StopHighlightObjects()
    {
        while (_lifts.TryPop(out var lift))
        {
            lift.Handle.Restore();
        }
    }
}
