/*
 * Turns queued input into calls on UI elements. Add queues events; Dispatch, run once a frame,
 * resets the per-frame flags and then passes the events in order to Handle. A press hit-tests the
 * canvases and records in its Finger which elements take the press, the click and a possible drag.
 * Moves and the release then go to the recorded elements, though a click also needs the pointer to
 * be over its button. Keys and text go to Selected. Handlers may select or deactivate elements
 * during dispatch, so Select and Release update their state before calling out.
 */
using System.Numerics;

namespace Engine;

/// <summary>Dispatches queued pointer and keyboard events to UI elements, once per frame.</summary>
internal sealed class Touching(Host host, List<Canvas> canvases)
{
    /// <summary>A touch that moves further than this, in canvas units, may become a drag.</summary>
    private const float DragThreshold = 10;
    private const float EdgeTolerance = 0.1f;

    private readonly Queue<InputEvent> queue = new();
    private readonly Finger[] fingers = [new(), new(), new(), new(), new(), new(), new(), new(), new(), new()];
    /// <summary>
    /// Indexed by the numeric value of the key, so the values of Key must stay below their count.
    /// </summary>
    private readonly bool[] keysDown = new bool[Enum.GetValues<Key>().Length];
    private readonly bool[] keysPressed = new bool[Enum.GetValues<Key>().Length];
    private Vector2 lastPointer;

    /// <summary>
    /// The delta spans the whole last Dispatch, however many moves it handled, because lastPointer
    /// is taken at its start.
    /// </summary>
    public Touch Pointer => new(fingers[0].Position, fingers[0].Position - lastPointer, 0);

    public bool WentDown => fingers[0].WentDown;

    public bool IsDown => fingers[0].IsDown;

    public bool WentUp => fingers[0].WentUp;

    public Element? Selected { get; private set; }

    public void Add(InputEvent next)
    {
        // The unsigned comparison also rejects negative indices: -1 becomes 4294967295. Handle can
        // therefore index fingers unchecked.
        if ((uint)next.Finger < (uint)fingers.Length)
        {
            queue.Enqueue(next);
        }
    }

    public bool WentKeyDown(Key key) => keysPressed[(int)key];

    public bool IsKeyDown(Key key) => keysDown[(int)key];

    public void Dispatch()
    {
        lastPointer = fingers[0].Position;
        Array.Clear(keysPressed);
        foreach (var finger in fingers)
        {
            finger.WentDown = finger.WentUp = false;
        }

        // Defer a release that follows its press in the same frame; otherwise code that polls the pointer would miss the tap.
        while (queue.TryPeek(out var next) && !(next.Kind == InputKind.Release && fingers[next.Finger].WentDown))
        {
            // Removed before it is handled, so an event whose handler throws is reported once and
            // not retried.
            queue.Dequeue();
            try
            {
                Handle(next);
            }
            catch (Exception exception)
            {
                host.Report(exception);
            }
        }
    }

    /// <summary>The topmost element hit at a canvas point.</summary>
    public Element? ElementAt(Vector2 point)
    {
        // Goes from last to first, so a later canvas wins over an earlier one.
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (!canvases[i].InWorld && Find(canvases[i], point, isClipped: false) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public void Select(Element? next)
    {
        if (next == Selected)
        {
            return;
        }

        // Selected changes before the callbacks run. If HearDeselect selects something else, the
        // check below fails and next is not told of a selection it no longer has.
        var previous = Selected;
        Selected = next;
        previous?.HearDeselect();
        if (next != null && Selected == next)
        {
            next.HearSelect();
        }
    }

    /// <summary>Deselects a deactivated element and detaches it from the touches in progress.</summary>
    public void Forget(Element element)
    {
        if (Selected == element)
        {
            Select(null);
        }

        // The finger stays down, but the element gets no release, click or drag end from it any
        // more.
        foreach (var finger in fingers)
        {
            finger.Forget(element);
        }
    }

    private static Element? Find(Element element, Vector2 point, bool isClipped)
    {
        if (!element.ActiveInScene || !element.Visible || element.Touches == Touches.None)
        {
            return null;
        }

        // An element that ignores clipping lifts the inherited clip for itself and its
        // descendants.
        isClipped &= !element.IgnoresClip;
        // Clipped children are still searched, since a descendant may ignore the clip.
        bool areChildrenClipped = isClipped || (element.Clips && !element.Contains(point));
        // Children come before their parent and later siblings before earlier ones, so the first
        // match is the topmost.
        for (int i = element.Children.Count - 1; i >= 0; i--)
        {
            if (element.Children[i] is Element child && Find(child, point, areChildrenClipped) is { } found)
            {
                return found;
            }
        }

        return !isClipped && element.Touches == Touches.Catch && element.Contains(point) ? element : null;
    }

    private void Handle(InputEvent next)
    {
        var finger = fingers[next.Finger];
        switch (next.Kind)
        {
            case InputKind.Press:
                Press(finger, next);
                break;
            case InputKind.Move:
                Move(finger, next);
                break;
            // A release without a press matches no case and is dropped.
            case InputKind.Release when finger.IsDown:
                Release(finger, next.Finger);
                break;
            case InputKind.Wheel:
                // For a wheel event, Position carries the notches; the place comes from finger 0.
                DispatchWheel(next.Position);
                break;
            case InputKind.Text:
                Selected?.HearText(next.Text!);
                break;
            case InputKind.KeyDown:
                keysPressed[(int)next.Key] |= !keysDown[(int)next.Key]; // ignore key repeat
                keysDown[(int)next.Key] = true;
                Selected?.HearKey(next.Key);
                break;
            case InputKind.KeyUp:
                keysDown[(int)next.Key] = false;
                break;
        }
    }

    private void Press(Finger finger, InputEvent next)
    {
        // A second press without a release ends the first touch properly, so its elements still
        // hear their release or drag end.
        if (finger.IsDown)
        {
            Release(finger, next.Finger);
        }

        (finger.Position, finger.Start, finger.IsDown, finger.WentDown) = (next.Position, next.Position, true, true);
        var touch = new Touch(next.Position, Vector2.Zero, next.Finger);
        var hit = ElementAt(next.Position);
        finger.Origin = hit;
        for (var ancestor = hit; ancestor != null; ancestor = ancestor.Parent as Element)
        {
            // Walking up from the hit, the first match is kept, so the nearest ancestor wins.
            // HearHold goes to the whole chain.
            finger.Pressed ??= ancestor.TakesPresses ? ancestor : null;
            finger.Button ??= ancestor as Button;
            ancestor.HearHold();
        }

        // A disabled press taker swallows the press: it does not pass to an ancestor further up.
        if (finger.Pressed is { CanInteract: false })
        {
            finger.Pressed = null;
        }

        var selectable = hit;
        while (selectable is { TakesSelection: false })
        {
            selectable = selectable.Parent as Element;
        }

        // Pressing where nothing selectable is found, or where the nearest candidate cannot
        // interact, clears the selection. This runs before HearPress, so an element that the
        // selection handlers deactivate has already been forgotten.
        Select(selectable is { CanInteract: true } ? selectable : null);
        finger.Pressed?.HearPress(touch);
    }

    private void Move(Finger finger, InputEvent next)
    {
        var delta = next.Position - finger.Position;
        finger.Position = next.Position;
        if (!finger.IsDown)
        {
            return;
        }

        if (finger.Dragged == null)
        {
            // Measured from the start of the touch, so small moves add up: two moves of 6 in one
            // direction give 12 and pass the threshold of 10. If no element takes the drag, the
            // next move tries again.
            var offset = next.Position - finger.Start;
            if (offset.Length() <= DragThreshold || !BeginDrag(finger, offset, next))
            {
                return;
            }

            // With an offset of 12, the first delta has a length of 12 * (1 - 10 / 12) = 2.
            delta = offset * (1 - DragThreshold / offset.Length()); // subtract the threshold so that the drag starts without a jump
        }

        // Dragged can be null again here if a handler in BeginDrag deactivated the target.
        finger.Dragged?.HearDrag(new(next.Position, delta, next.Finger));
    }

    private static bool BeginDrag(Finger finger, Vector2 offset, InputEvent next)
    {
        var target = finger.Origin;
        while (target != null && !target.TakesDrag(offset))
        {
            target = target.Parent as Element;
        }

        if (target == null)
        {
            return false;
        }

        var touch = new Touch(next.Position, offset, next.Finger);
        finger.Dragged = target;
        // A drag cancels the click unless the button itself is the one dragged.
        finger.Button = finger.Button == target ? target as Button : null;
        // The pressed element loses the touch to the drag target. It hears its release now, and
        // clearing Pressed keeps Release from sending a second one.
        if (finger.Pressed is { } pressed && pressed != target)
        {
            finger.Pressed = null;
            pressed.HearRelease(touch);
        }

        target.HearDragBegin(touch);
        return true;
    }

    private void Release(Finger finger, int fingerIndex)
    {
        var touch = new Touch(finger.Position, Vector2.Zero, fingerIndex);
        // Copied because Clear empties the finger before the handlers run. Forget cannot reach
        // these copies, hence the ActiveInScene check on the button after HearRelease.
        var (pressed, button, dragged) = (finger.Pressed, finger.Button, finger.Dragged);
        (finger.IsDown, finger.WentUp) = (false, true);
        finger.Clear();
        pressed?.HearRelease(touch);
        if (button is { ActiveInScene: true, CanInteract: true } && IsOverButton(button, finger.Position))
        {
            button.Click();
        }

        dragged?.HearDragEnd(touch);
    }

    /// <summary>Includes a tolerance: buttons shrink when pressed, and a touch at the edge must still count.</summary>
    private bool IsOverButton(Button button, Vector2 point)
    {
        var center = Vector2.Transform(button.Rectangle.Center, button.World);
        // The second test moves the point a tenth of the way to the centre: with the centre at x =
        // 100, a touch at 150 is tried again at 145.
        return ButtonAt(point) == button || ButtonAt(Vector2.Lerp(point, center, EdgeTolerance)) == button;
    }

    /// <summary>
    /// Climbs from the hit element to the nearest button, so a touch on a button's label or icon
    /// counts as the button.
    /// </summary>
    private Button? ButtonAt(Vector2 point)
    {
        var ancestor = ElementAt(point);
        while (ancestor is not (null or Button))
        {
            ancestor = ancestor.Parent as Element;
        }

        return ancestor as Button;
    }

    private void DispatchWheel(Vector2 notches)
    {
        // The nearest element that accepts the notches gets them, so a nested one can leave them
        // to its ancestors.
        var target = ElementAt(fingers[0].Position);
        while (target != null && !target.TakesWheel(notches))
        {
            target = target.Parent as Element;
        }

        target?.HearWheel(notches);
    }

    /// <summary>The state of one touch and the elements that receive its events.</summary>
    private sealed class Finger
    {
        public Vector2 Position, Start;
        public bool IsDown, WentDown, WentUp;
        /// <summary>
        /// Origin is the element hit by the press, where the search for a drag target starts.
        /// </summary>
        public Element? Origin, Pressed, Dragged;
        public Button? Button;

        /// <summary>
        /// Position is kept, so the pointer stays where it was released.
        /// </summary>
        public void Clear() => (Origin, Pressed, Dragged, Button) = (null, null, null, null);

        public void Forget(Element element)
        {
            Origin = Origin == element ? null : Origin;
            Pressed = Pressed == element ? null : Pressed;
            Dragged = Dragged == element ? null : Dragged;
            Button = Button == element ? null : Button;
        }
    }
}
