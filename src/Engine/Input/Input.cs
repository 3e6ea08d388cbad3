namespace Engine;

/// <summary>Polled input state. UI elements receive the frame's input before any update callback runs.</summary>
public static class Input
{
    /// <summary>The mouse or first touch, with its movement since the last frame.</summary>
    public static Touch Pointer => Touching.Pointer;

    public static bool WentDown => Touching.WentDown;

    public static bool IsDown => Touching.IsDown;

    public static bool WentUp => Touching.WentUp;

    /// <summary>True if the pointer is over an element that blocks touches.</summary>
    public static bool IsOverElement => Touching.ElementAt(Touching.Pointer.Position) != null;

    private static Touching Touching => Host.Current.Screen.Touching;

    /// <summary>True if the key went down since the last frame.</summary>
    public static bool Pressed(Key key) => Touching.WentKeyDown(key);

    public static void ClearSelection() => Touching.Select(null);
}
