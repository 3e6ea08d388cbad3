using System.Numerics;

namespace Engine;

/// <summary>Dispatches queued pointer and keyboard events to UI elements, once per frame.</summary>
internal sealed class InputDispatcher(Host host, List<Canvas> canvases)
{
    /// <summary>A touch that moves further than this, in canvas units, may become a drag.</summary>
    private const float DragThreshold = 10;
    private const float EdgeTolerance = 0.1f;

    private readonly Queue<InputEvent> _queue = new();
    private readonly Finger[] _fingers = [new(), new(), new(), new(), new(), new(), new(), new(), new(), new()];
    private readonly bool[] _keysDown = new bool[Enum.GetValues<Key>().Length];
    private readonly bool[] _keysPressed = new bool[Enum.GetValues<Key>().Length];
    private Vector2 _lastPointer;

    public Touch Pointer => new(_fingers[0].Position, _fingers[0].Position - _lastPointer);

    public bool WasPressed => _fingers[0].WentDown;

    public bool IsDown => _fingers[0].IsDown;

    public bool WasReleased => _fingers[0].WentUp;

    public int TouchId => _fingers[0].TouchId;

    public Vector2 WheelDelta { get; private set; }

    public Element? Selected { get; private set; }

    public HitTester HitTester => field ??= new(canvases);

    private PointerWatch Watch => field ??= new(host.Options.ReactionSeconds, point => HitTester.FindSelectable(HitTester.Find(point)));

    private ArrivalWatch Arrivals => field ??= new(host.Options.ReactionSeconds, canvases);

    public void Enqueue(InputEvent next)
    {
        if ((uint)next.Finger < (uint)_fingers.Length)
        {
            _queue.Enqueue(next);
        }
    }

    public bool WasKeyPressed(Key key) => _keysPressed[(int)key];

    public bool IsKeyDown(Key key) => _keysDown[(int)key];

    public void Dispatch()
    {
        _lastPointer = _fingers[0].Position;
        WheelDelta = default;
        Watch.Update(_lastPointer);
        Arrivals.Update();
        Array.Clear(_keysPressed);
        foreach (var finger in _fingers)
        {
            finger.WentDown = finger.WentUp = false;
        }

        // Defer a release that follows its press in the same frame; otherwise code that polls the pointer would miss the tap.
        while (_queue.TryPeek(out var next) && !(next.Kind == InputKind.Release && _fingers[next.Finger].WentDown))
        {
            _queue.Dequeue();
            try
            {
                Handle(next);
            }
            catch (Exception exception)
            {
                host.ReportError(exception);
            }
        }
    }

    public void Select(Element? next)
    {
        if (next == Selected)
        {
            return;
        }

        var previous = Selected;
        Selected = next;
        previous?.HandleDeselect();
        if (next != null && Selected == next)
        {
            next.HandleSelect();
        }
    }

    /// <summary>Deselects a deactivated element and detaches it from the touches in progress.</summary>
    public void CancelInput(Element element)
    {
        if (Selected == element)
        {
            Select(null);
        }

        foreach (var finger in _fingers)
        {
            finger.Forget(element);
        }
    }

    private void Handle(InputEvent next)
    {
        var finger = _fingers[next.Finger];
        switch (next.Kind)
        {
            case InputKind.Press:
                Press(finger, next);
                break;
            case InputKind.Hold:
                Cancel(finger);
                finger.Begin(next.Position);
                break;
            case InputKind.Move:
                Move(finger, next);
                break;
            case InputKind.Release when finger.IsDown:
                Release(finger);
                break;
            case InputKind.Wheel:
                WheelDelta += next.Position;
                DispatchWheel(next.Position);
                break;
            case InputKind.Text:
                Selected?.HandleText(next.Text!);
                break;
            case InputKind.KeyDown:
                _keysPressed[(int)next.Key] |= !_keysDown[(int)next.Key]; // ignore key repeat
                _keysDown[(int)next.Key] = true;
                Selected?.HandleKey(next.Key);
                break;
            case InputKind.KeyUp:
                _keysDown[(int)next.Key] = false;
                break;
        }
    }

    /// <summary>Ends a touch off the canvas, so that it neither clicks nor drops anything.</summary>
    private void Cancel(Finger finger)
    {
        if (finger.IsDown)
        {
            finger.Position = new(-10_000);
            Release(finger);
        }
    }

    private void Press(Finger finger, InputEvent next)
    {
        if (finger.IsDown)
        {
            Release(finger);
        }

        finger.Begin(next.Position);
        finger.WentDown = true;
        finger.Origin = HitTester.Find(next.Position);
        bool hasStoppedContent = FindReceivers(finger);
        var selectable = HitTester.FindSelectable(finger.Origin);
        bool isExpected = Arrivals.AcceptsPress(selectable, next.Position);
        if (!isExpected || hasStoppedContent || (next.Finger == 0 && !Watch.AcceptsPress(next.Position)))
        {
            selectable = null;
            finger.Button = null;
            finger.Pressed = finger.Pressed is Button ? null : finger.Pressed;
        }

        if (finger.Pressed is { CanInteract: false })
        {
            (finger.Pressed as Button)?.OnRefused();
            finger.Pressed = null;
        }

        Select(selectable is { CanInteract: true } ? selectable : null);
        finger.Pressed?.HandlePress(new(next.Position, Vector2.Zero));
    }

    /// <summary>Finds who gets the press and the click: the nearest that handles them, from the touched element upwards.</summary>
    /// <returns>True if the touch has stopped content that was still scrolling.</returns>
    private static bool FindReceivers(Finger finger)
    {
        bool hasStoppedContent = false;
        for (var ancestor = finger.Origin; ancestor != null; ancestor = ancestor.Parent as Element)
        {
            finger.Pressed ??= ancestor.HandlesPress ? ancestor : null;
            finger.Button ??= ancestor as Button;
            hasStoppedContent |= ancestor.HandlePotentialDrag();
        }

        return hasStoppedContent;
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
            var offset = next.Position - finger.Start;
            if (offset.Length() <= DragThreshold || !BeginDrag(finger, offset, next))
            {
                return;
            }

            delta = offset * (1 - DragThreshold / offset.Length()); // subtract the threshold so that the drag starts without a jump
        }

        finger.Dragged?.HandleDrag(new(next.Position, delta));
    }

    private static bool BeginDrag(Finger finger, Vector2 offset, InputEvent next)
    {
        var target = finger.Origin;
        while (target != null && !target.HandlesDrag(offset))
        {
            target = target.Parent as Element;
        }

        if (target == null)
        {
            return false;
        }

        var touch = new Touch(next.Position, offset);
        finger.Dragged = target;
        finger.Button = finger.Button == target ? target as Button : null;
        if (finger.Pressed is { } pressed && pressed != target)
        {
            finger.Pressed = null;
            pressed.HandleRelease(touch);
        }

        target.HandleDragBegin(touch);
        return true;
    }

    private void Release(Finger finger)
    {
        var touch = new Touch(finger.Position, Vector2.Zero);
        var pressed = finger.Pressed;
        var button = finger.Button;
        var dragged = finger.Dragged;
        finger.IsDown = false;
        finger.WentUp = true;
        finger.Clear();
        pressed?.HandleRelease(touch);
        if (button is { ActiveInScene: true, CanInteract: true } && IsOverButton(button, finger.Position))
        {
            button.Click();
        }

        dragged?.HandleDragEnd(touch);
    }

    /// <summary>Includes a tolerance: buttons shrink when pressed, and a touch at the edge must still count.</summary>
    private bool IsOverButton(Button button, Vector2 point)
    {
        var center = Vector2.Transform(button.Rectangle.Center, button.WorldMatrix);
        return HitTester.FindButton(point) == button || HitTester.FindButton(Vector2.Lerp(point, center, EdgeTolerance)) == button;
    }

    private void DispatchWheel(Vector2 notches)
    {
        Watch.Forget();
        var target = HitTester.Find(_fingers[0].Position);
        while (target != null && !target.HandlesWheel(notches))
        {
            target = target.Parent as Element;
        }

        target?.HandleWheel(notches);
    }

    /// <summary>The state of one touch and the elements that receive its events.</summary>
    private sealed class Finger
    {
        public Vector2 Position, Start;
        public bool IsDown, WentDown, WentUp;
        public int TouchId;
        public Element? Origin, Pressed, Dragged;
        public Button? Button;

        public void Begin(Vector2 at)
        {
            Position = Start = at;
            IsDown = true;
            TouchId++;
        }

        public void Clear()
        {
            Origin = null;
            Pressed = null;
            Dragged = null;
            Button = null;
        }

        public void Forget(Element element)
        {
            Origin = Origin == element ? null : Origin;
            Pressed = Pressed == element ? null : Pressed;
            Dragged = Dragged == element ? null : Dragged;
            Button = Button == element ? null : Button;
        }
    }
}
