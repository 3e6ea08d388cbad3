using System.Numerics;

namespace Engine;

/// <summary>Brings touches and keys to the elements, once a frame.</summary>
internal sealed class Touching(Host host, List<Canvas> canvases)
{
    /// <summary>A touch that moves further is a drag, and no click.</summary>
    private const float DragDistance = 10;
    private const float EdgeSlack = 0.1f;

    private readonly Queue<InputEvent> waiting = new();
    private readonly Finger[] fingers = [new(), new(), new(), new(), new(), new(), new(), new(), new(), new()];
    private readonly bool[] keysDown = new bool[Enum.GetValues<Key>().Length];
    private readonly bool[] keysWentDown = new bool[Enum.GetValues<Key>().Length];
    private Vector2 lastPointer;

    public Touch Pointer => new(fingers[0].Position, fingers[0].Position - lastPointer, 0);

    public bool WentDown => fingers[0].WentDown;

    public bool IsDown => fingers[0].IsDown;

    public bool WentUp => fingers[0].WentUp;

    public Element? Selected { get; private set; }

    public void Add(InputEvent next)
    {
        if ((uint)next.Finger < (uint)fingers.Length)
        {
            waiting.Enqueue(next);
        }
    }

    public bool WentKeyDown(Key key) => keysWentDown[(int)key];

    public bool IsKeyDown(Key key) => keysDown[(int)key];

    public void Dispatch()
    {
        lastPointer = fingers[0].Position;
        Array.Clear(keysWentDown);
        foreach (var finger in fingers)
        {
            finger.WentDown = finger.WentUp = false;
        }

        // A press and its release never come in one frame: who only looks at the pointer would miss the tap.
        while (waiting.TryPeek(out var next) && !(next.Kind == InputKind.Release && fingers[next.Finger].WentDown))
        {
            waiting.Dequeue();
            try
            {
                Handle(next);
            }
            catch (Exception problem)
            {
                host.Report(problem);
            }
        }
    }

    /// <summary>The topmost element that catches touches at a point.</summary>
    public Element? ElementAt(Vector2 point)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (!canvases[i].InWorld && Find(canvases[i], point, isCut: false) is { } found)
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

        var former = Selected;
        Selected = next;
        former?.HearDeselect();
        if (next != null && Selected == next)
        {
            next.HearSelect();
        }
    }

    /// <summary>An element was switched off: it hears no more of the touches that began on it.</summary>
    public void Forget(Element element)
    {
        if (Selected == element)
        {
            Select(null);
        }

        foreach (var finger in fingers)
        {
            finger.Forget(element);
        }
    }

    private static Element? Find(Element element, Vector2 point, bool isCut)
    {
        if (!element.ActiveInScene || !element.Visible || element.Touches == Touches.None)
        {
            return null;
        }

        isCut &= !element.IgnoresClip;
        bool isCutBelow = isCut || (element.Clips && !element.Contains(point));
        for (int i = element.Children.Count - 1; i >= 0; i--)
        {
            if (element.Children[i] is Element child && Find(child, point, isCutBelow) is { } found)
            {
                return found;
            }
        }

        return !isCut && element.Touches == Touches.Catch && element.Contains(point) ? element : null;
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
            case InputKind.Release when finger.IsDown:
                Release(finger, next.Finger);
                break;
            case InputKind.Wheel:
                Turn(next.Position);
                break;
            case InputKind.Text:
                Selected?.HearText(next.Text!);
                break;
            case InputKind.KeyDown:
                keysWentDown[(int)next.Key] |= !keysDown[(int)next.Key]; // held keys repeat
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
        if (finger.IsDown)
        {
            Release(finger, next.Finger);
        }

        (finger.Position, finger.Start, finger.IsDown, finger.WentDown) = (next.Position, next.Position, true, true);
        var touch = new Touch(next.Position, Vector2.Zero, next.Finger);
        var hit = ElementAt(next.Position);
        finger.Origin = hit;
        for (var above = hit; above != null; above = above.Parent as Element)
        {
            finger.Pressed ??= above.TakesPresses ? above : null;
            finger.Button ??= above as Button;
            above.HearHold();
        }

        if (finger.Pressed is { CanInteract: false })
        {
            finger.Pressed = null;
        }

        var selectable = hit;
        while (selectable is { TakesSelection: false })
        {
            selectable = selectable.Parent as Element;
        }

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
            var way = next.Position - finger.Start;
            if (way.Length() <= DragDistance || !BeginDrag(finger, way, next))
            {
                return;
            }

            delta = way * (1 - DragDistance / way.Length()); // it starts without a jump
        }

        finger.Dragged?.HearDrag(new(next.Position, delta, next.Finger));
    }

    private static bool BeginDrag(Finger finger, Vector2 way, InputEvent next)
    {
        var target = finger.Origin;
        while (target != null && !target.TakesDrag(way))
        {
            target = target.Parent as Element;
        }

        if (target == null)
        {
            return false;
        }

        var touch = new Touch(next.Position, way, next.Finger);
        finger.Dragged = target;
        finger.Button = finger.Button == target ? target as Button : null;
        if (finger.Pressed is { } pressed && pressed != target)
        {
            finger.Pressed = null;
            pressed.HearRelease(touch);
        }

        target.HearDragBegin(touch);
        return true;
    }

    private void Release(Finger finger, int number)
    {
        var touch = new Touch(finger.Position, Vector2.Zero, number);
        var (pressed, button, dragged) = (finger.Pressed, finger.Button, finger.Dragged);
        (finger.IsDown, finger.WentUp) = (false, true);
        finger.Clear();
        pressed?.HearRelease(touch);
        if (button is { ActiveInScene: true, CanInteract: true } && IsOn(button, finger.Position))
        {
            button.Click();
        }

        dragged?.HearDragEnd(touch);
    }

    /// <summary>A button gives way when it is pressed: a finger at its edge has not slipped off it.</summary>
    private bool IsOn(Button button, Vector2 point)
    {
        var middle = Vector2.Transform(button.Rectangle.Center, button.World);
        return ButtonAt(point) == button || ButtonAt(Vector2.Lerp(point, middle, EdgeSlack)) == button;
    }

    private Button? ButtonAt(Vector2 point)
    {
        var above = ElementAt(point);
        while (above is not (null or Button))
        {
            above = above.Parent as Element;
        }

        return above as Button;
    }

    private void Turn(Vector2 by)
    {
        var target = ElementAt(fingers[0].Position);
        while (target != null && !target.TakesWheel(by))
        {
            target = target.Parent as Element;
        }

        target?.HearWheel(by);
    }

    /// <summary>One touch and who hears of it.</summary>
    private sealed class Finger
    {
        public Vector2 Position, Start;
        public bool IsDown, WentDown, WentUp;
        public Element? Origin, Pressed, Dragged;
        public Button? Button;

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
