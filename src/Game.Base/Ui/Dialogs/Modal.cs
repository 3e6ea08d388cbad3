using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>
/// Input rules shared by dialogs and popups: a modal opens above its siblings, treats a double click as one click, and takes
/// no input from the moment it starts to close.
/// </summary>
public abstract class Modal : Element, IClickFilter
{
    /// <summary>
    /// A click this soon after a click on the same button, or after a click that hid its button, is the second half of a double
    /// click.
    /// </summary>
    public const float DoubleClickSeconds = 0.15f;

    /// <summary>A click this soon after something has appeared was meant for what was there before.</summary>
    public const float AppearSeconds = 0.4f;

    /// <summary>A click this soon after something appeared or moved under the pointer by itself was meant for what was there before.</summary>
    public const float ReactionSeconds = 0.7f;

    private ModalBalance? _balance;
    private InputBlocker? _closingBlocker;
    private Sequence _fadingInput;
    private Button? _lastClickedButton;
    private double _acceptsClicksFrom, _lastClickTime;

    protected Modal()
    {
        Anchor = Anchor.Fill;
        Active = false;
    }

    /// <summary>True from opening until closing starts.</summary>
    protected internal bool IsOpen { get; private set; }

    /// <summary>False while a click is still ignored because the modal has just opened.</summary>
    public bool AcceptsClicks => IsOpen && Time.Real >= _acceptsClicksFrom;

    private bool WasJustClicked => _lastClickedButton != null && Time.Real - _lastClickTime < DoubleClickSeconds;

    private protected abstract Button? BackButton { get; }

    /// <summary>Answers the Escape key like a click on the close button of the top modal, if a click could reach it.</summary>
    internal static void GoBack()
    {
        if (Input.HitTest(Screen.Size / 2)?.FindInParents<Modal>()?.BackButton is { ActiveInScene: true, Interactable: true } button
            && Input.HitTest(button.GetCanvasCenter())?.FindInParents<Button>() == button)
        {
            button.Click();
        }
    }

    bool IClickFilter.AcceptClick(Button button)
    {
        if (!AcceptsClicks || (WasJustClicked && (button == _lastClickedButton || !_lastClickedButton!.ActiveInScene)))
        {
            return false;
        }

        _lastClickedButton = button;
        _lastClickTime = Time.Real;
        return true;
    }

    /// <summary>Keeps a balance visible while the modal is open. For every modal that spends it.</summary>
    protected void ShowBalance(CurrencyType currency) => _balance = Add(new ModalBalance(currency));

    protected void IgnoreClicksFor(float seconds) => _acceptsClicksFrom = Time.Real + seconds;

    private protected void BeginOpen()
    {
        _closingBlocker?.Active = false;
        _fadingInput.Kill();
        HitTest = HitTestMode.ChildrenOnly;
        IsOpen = true;
        IgnoreClicksFor(AppearSeconds);
        SiblingIndex = int.MaxValue;
        Active = true;
        _balance?.Init();
        UIManager.Instance.NotificationBoxController.Clear();
        MenuSounds.Current.Opened.Play();
    }

    /// <summary>
    /// Covers the modal with a blocker for as long as a double click lasts. Then the screen behind answers already, while the modal still fades.
    /// Clearing Interactable instead would grey out its buttons.
    /// </summary>
    private protected void BeginClose()
    {
        IsOpen = false;
        _balance?.Exit();
        Input.ClearSelection(); // a focused text field would still receive keys
        _closingBlocker ??= Add(new InputBlocker());
        _closingBlocker.SiblingIndex = int.MaxValue;
        _closingBlocker.Active = true;
        _fadingInput = Sequence.Of(this).Interval(DoubleClickSeconds).Callback(() => HitTest = HitTestMode.None);
    }

    /// <summary>Hides the modal at once, without letting the second half of a double click reach the screen behind it.</summary>
    private protected void CloseImmediately()
    {
        if (IsOpen && WasJustClicked)
        {
            Parent?.Add(new InputBlocker()).DestroyAfter(DoubleClickSeconds);
        }

        IsOpen = false;
        Active = false;
        _balance?.Exit();
    }
}
