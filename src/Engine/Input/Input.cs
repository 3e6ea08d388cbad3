using System.Numerics;

namespace Engine;

/// <summary>Polled input state. UI elements receive the frame's input before any update callback runs.</summary>
public static class Input
{
    /// <summary>The mouse or first touch, with its movement since the last frame.</summary>
    public static Touch Pointer => Dispatcher.Pointer;

    public static bool WasPressed => Dispatcher.WasPressed;

    public static bool IsDown => Dispatcher.IsDown;

    public static bool WasReleased => Dispatcher.WasReleased;

    /// <summary>Changes with every touch, also if one follows another so soon that <see cref="IsDown"/> stays true.</summary>
    public static int TouchId => Dispatcher.TouchId;

    /// <summary>Wheel notches since the last frame; up is positive y.</summary>
    public static Vector2 WheelDelta => Dispatcher.WheelDelta;

    /// <summary>True if the pointer is over an element that blocks touches.</summary>
    public static bool IsOverElement => Dispatcher.HitTester.Find(Dispatcher.Pointer.Position) != null;

    private static InputDispatcher Dispatcher => Host.Current.Ui.Dispatcher;

    /// <summary>True if the key went down since the last frame.</summary>
    public static bool WasKeyPressed(Key key) => Dispatcher.WasKeyPressed(key);

    public static bool IsKeyDown(Key key) => Dispatcher.IsKeyDown(key);

    public static void ClearSelection() => Dispatcher.Select(null);

    /// <summary>Gives the keyboard to a text field, as a click on it would.</summary>
    public static void Select(TextField field) => Dispatcher.Select(field);

    /// <summary>The topmost element that a press at this canvas point would hit.</summary>
    public static Element? HitTest(Vector2 point) => Dispatcher.HitTester.Find(point);

    /// <summary>Appends every shown element that reacts to a press, covered or not, in drawing order. For scripted input.</summary>
    public static void FindControls(List<Element> results) => Dispatcher.HitTester.FindControls(results);
}
