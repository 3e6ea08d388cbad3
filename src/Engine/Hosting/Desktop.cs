namespace Engine;

/// <summary>What the machine around the game offers. Without a device it only remembers what was asked.</summary>
public static class Desktop
{
    /// <summary>The game's window got or lost the player's attention. Closing it reports the loss first.</summary>
    [field: ThreadStatic]
    public static Action<bool>? FocusChanged { get; set; }

    public static string Clipboard
    {
        get => Host.Current.Device?.Clipboard ?? Host.Current.Clipboard;
        set
        {
            Host.Current.Clipboard = value;
            if (Host.Current.Device is { } device)
            {
                device.Clipboard = value;
            }
        }
    }

    /// <summary>The web address opened last.</summary>
    public static string LastOpened => Host.Current.LastOpened;

    /// <summary>Show a web page in the player's browser.</summary>
    public static void Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http" or "mailto"))
        {
            Log.Write($"'{address}' is no web address and is not opened.");
            return;
        }

        Host.Current.LastOpened = address;
        Host.Current.Device?.Open(uri);
    }

    /// <summary>Shake a game pad, if there is one.</summary>
    public static void Rumble(float strength, float seconds) => Host.Current.Device?.Rumble(strength, seconds);

    /// <summary>End the game, as if its window were closed.</summary>
    public static void Quit() => Host.Current.WantsToQuit = true;
}
