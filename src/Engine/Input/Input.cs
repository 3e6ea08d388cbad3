namespace Engine;

/// <summary>What the player does now. Elements have heard it already when the game's steps run.</summary>
public static class Input
{
    /// <summary>The mouse or first finger, and how far it moved since the last frame.</summary>
    public static Touch Pointer => Touching.Pointer;

    public static bool WentDown => Touching.WentDown;

    public static bool IsDown => Touching.IsDown;

    public static bool WentUp => Touching.WentUp;

    /// <summary>An element under the pointer catches touches.</summary>
    public static bool IsOverElement => Touching.ElementAt(Touching.Pointer.Position) != null;

    private static Touching Touching => Host.Current.Screen.Touching;

    /// <summary>Whether a key went down since the last frame.</summary>
    public static bool Pressed(Key key) => Touching.WentKeyDown(key);

    public static void ClearSelection() => Touching.Select(null);
}
