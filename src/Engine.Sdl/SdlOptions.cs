namespace Engine;

/// <summary>How the game's window is opened.</summary>
public sealed record SdlOptions
{
    public string Title { get; init; } = "";

    public int Width { get; init; } = 540;

    public int Height { get; init; } = 960;

    /// <summary>Draw without a display, for tests and pictures.</summary>
    public bool Offscreen { get; init; }

    /// <summary>Turn the graphics driver's errors into exceptions. Too slow for players.</summary>
    public bool Debug { get; init; }

    /// <summary>What lies beside the game in a window that is wider than a phone.</summary>
    public Color Bars { get; init; } = Color.Hex("#16243D");
}
