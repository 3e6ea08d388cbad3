namespace Engine;

/// <summary>Operating system services. Without a device, calls are only recorded.</summary>
public static class Desktop
{
    public const string DefaultLocale = "en";

    private static readonly HostEvent<Action<bool>> _focusChanged = new();

    /// <summary>Raised when the window gains or loses focus. Closing the window raises it with false first.</summary>
    public static event Action<bool> FocusChanged { add => _focusChanged.Add(value); remove => _focusChanged.Remove(value); }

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

    /// <summary>The user's preferred language, with the country if it is known: "de" or "de-AT".</summary>
    public static string Locale => Host.Current.Device?.Locale ?? DefaultLocale;

    public static string LastOpenedUrl => Host.Current.LastOpenedUrl;

    /// <summary>Opens an http, https or mailto URL in the default application; other schemes are refused.</summary>
    public static void OpenUrl(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http" or "mailto"))
        {
            Log.Write($"'{address}' was not opened: only http, https and mailto URLs are allowed.");
            return;
        }

        Host.Current.LastOpenedUrl = address;
        Host.Current.Device?.OpenUrl(uri);
    }

    /// <summary>
    /// Calls the player back after a while, even if the computer's clock is set meanwhile: the window shows the text in its title
    /// and flashes in the task bar until it gains the focus. Nothing happens if the game is in the foreground then, or has been closed.
    /// </summary>
    public static void ScheduleNotice(string text, TimeSpan delay) => Host.Current.Notices.Add((text, Time.Uptime + delay));

    public static void CancelNotices() => Host.Current.Notices.Clear();

    /// <summary>Hides the system cursor over the window, for a game that draws its own.</summary>
    public static void SetCursorVisible(bool isVisible) => Host.Current.Device?.SetCursorVisible(isVisible);

    /// <summary>Vibrates the gamepad, if one is connected.</summary>
    public static void Rumble(float strength, float seconds) => Host.Current.Device?.Rumble(strength, seconds);

    /// <summary>Tells the game that the window has gained or lost the focus. For devices and tests.</summary>
    public static void ChangeFocus(bool hasFocus) => _focusChanged.Listeners?.Invoke(hasFocus);

    /// <summary>Requests a shutdown, as if the window were closed.</summary>
    public static void Quit() => Host.Current.QuitRequested = true;
}
