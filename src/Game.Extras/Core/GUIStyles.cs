/*
 * Holds shared text styles and turns them into engine labels. A style is only a color and a bold
 * flag, and CreateLabel builds a new centered label from them on each call.
 */
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>Text styles for debug overlays.</summary>
public static class GUIStyles
{
    public static readonly GUIStyle DefaultGUIStyle = new(Color.White, IsBold: true);
    public static readonly GUIStyle DarkDefaultGUIStyle = new(Color.Black, IsBold: true);
    public static readonly GUIStyle PositiveGUIStyle = new(new Color(0, 1, 0));
    public static readonly GUIStyle NeutralGUIStyle = new(new Color(0.5f, 0.5f, 0.5f));
    public static readonly GUIStyle NegativeGUIStyle = new(new Color(1, 0, 0));
}

public sealed record GUIStyle(Color TextColor, bool IsBold = false)
{
    /// <summary>In canvas units: 12 pixels at the default window size.</summary>
    private const float FontSize = 24;

    /// <summary>
    /// Boldness is applied to the string itself through Bold() while TextStyle stays Plain, so a
    /// caller that assigns Text later has to apply it again.
    /// </summary>
    public Label CreateLabel(string text) => new()
    {
        Text = IsBold ? text.Bold() : text,
        FontSize = FontSize,
        Color = TextColor,
        TextStyle = TextStyle.Plain,
        Align = Anchor.Center,
    };
}
