using System.Numerics;

namespace Engine;

/// <summary>Input injection for devices and tests. Events are queued and dispatched in the next frame.</summary>
public sealed partial class Host
{
    /// <summary>Starts a touch. Positions are in canvas units: see <see cref="Screen.FromWindow"/>.</summary>
    public void Press(Vector2 at, int finger = 0) => Ui.Dispatcher.Enqueue(new(InputKind.Press, at, finger));

    /// <summary>Ends a running touch without a click, and starts one that presses nothing: only code that polls <see cref="Input"/> notices it.</summary>
    public void Hold(Vector2 at, int finger = 0) => Ui.Dispatcher.Enqueue(new(InputKind.Hold, at, finger));

    /// <summary>Moves a touch, or the mouse whether or not its button is down.</summary>
    public void Move(Vector2 to, int finger = 0) => Ui.Dispatcher.Enqueue(new(InputKind.Move, to, finger));

    public void Release(int finger = 0) => Ui.Dispatcher.Enqueue(new(InputKind.Release, Finger: finger));

    /// <summary>Scrolls the mouse wheel: one notch up is (0, 1).</summary>
    public void Wheel(Vector2 notches) => Ui.Dispatcher.Enqueue(new(InputKind.Wheel, notches));

    public void Type(string text) => Ui.Dispatcher.Enqueue(new(InputKind.Text, Text: text));

    public void Press(Key key) => Ui.Dispatcher.Enqueue(new(InputKind.KeyDown, Key: key));

    public void Release(Key key) => Ui.Dispatcher.Enqueue(new(InputKind.KeyUp, Key: key));

    /// <summary>
    /// Taps the centre of an element, with normal hit testing. Outside a frame, also steps the two frames that a tap takes.
    /// </summary>
    public void Tap(Element element)
    {
        var center = element.ToWorld(new(element.Rectangle.Center, 0));
        Press(new Vector2(center.X, center.Y));
        Release();
        if (!IsStepping)
        {
            Step();
            Step();
        }
    }
}
