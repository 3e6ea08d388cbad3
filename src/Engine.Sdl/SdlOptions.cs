namespace Engine;

/// <summary>Settings for the game's window.</summary>
public sealed record SdlOptions
{
    public string Title { get; init; } = "";

    /// <summary>Path of a PNG file. A missing file leaves the system's default icon.</summary>
    public string? Icon { get; init; }

    public int Width { get; init; } = 540;

    public int Height { get; init; } = 960;

    /// <summary>Enlarges the window with the display's scale, and reduces it until it fits. It keeps its proportions.</summary>
    public bool FitsDisplay { get; init; }

    /// <summary>Stops the game while another window has the focus.</summary>
    public bool RestsWithoutFocus { get; init; }

    /// <summary>Render without a display, for tests and screenshots.</summary>
    public bool Offscreen { get; init; }

    /// <summary>Draws with OpenGL even without a graphics card, to try what a player with one sees.</summary>
    public bool ForcesOpenGl { get; init; }

    /// <summary>Turns OpenGL errors into exceptions. Too slow for normal play.</summary>
    public bool Debug { get; init; }
}
