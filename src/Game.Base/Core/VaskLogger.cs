using Engine;

namespace Game.Core;

/// <summary>Categorized details for developers, from the game's own thread. Active in debug builds, or when <see cref="IsEnabled"/> is set.</summary>
public static class VaskLogger
{
    private static readonly HostEvent<Action<Exception>> _exceptionLogged = new();
    private static readonly HostEvent<Action<string, LogCategoryType>> _messageLogged = new();
    private static readonly PerHost<State> _state = new(static () => new());

    private static readonly Dictionary<LogCategoryType, string> _logTypeColor = new()
    {
        [LogCategoryType.Default] = "cyan",
        [LogCategoryType.Player] = "blue",
        [LogCategoryType.UI] = "red",
        [LogCategoryType.Ads] = "orange",
        [LogCategoryType.IAP] = "yellow",
        [LogCategoryType.App] = "green",
        [LogCategoryType.Hero] = "purple",
        [LogCategoryType.Dungeon] = "magenta",
        [LogCategoryType.ObjectPool] = "grey",
        [LogCategoryType.Remote] = "olive",
        [LogCategoryType.Ability] = "aqua",
        [LogCategoryType.Champion] = "lime",
        [LogCategoryType.EventBus] = "teal",
        [LogCategoryType.Quest] = "indigo",
        [LogCategoryType.TimelinePass] = "pink",
        [LogCategoryType.Pets] = "pink",
        [LogCategoryType.Mine] = "brown",
        [LogCategoryType.Talents] = "purple",
        [LogCategoryType.Social] = "yellow",
    };

    public static bool IsEnabled
    {
        get => _state.Value.IsEnabled;
        set => _state.Value.IsEnabled = value;
    }

    /// <summary>True if messages are written. Hot paths test this before they format a message.</summary>
    public static bool IsActive => IsDebugBuild || IsEnabled;

    /// <summary>Raised with the undecorated text of every message that is written.</summary>
    public static event Action<string, LogCategoryType> MessageLogged { add => _messageLogged.Add(value); remove => _messageLogged.Remove(value); }

    /// <summary>Raised with every logged exception.</summary>
    public static event Action<Exception> ExceptionLogged { add => _exceptionLogged.Add(value); remove => _exceptionLogged.Remove(value); }

    /// <summary>Debug builds always log.</summary>
    internal static bool IsDebugBuild
    {
        get => _state.Value.IsDebugBuild;
        set => _state.Value.IsDebugBuild = value;
    }

    public static void Log(string message, LogCategoryType logCategoryType)
    {
        if (IsActive && !_state.Value.DisabledTypes.Contains(logCategoryType))
        {
            string color = GetColorFromType(logCategoryType);
            Engine.Log.Trace(FormatMessageWithCategory(color, logCategoryType, CreateLogMessage(message)));
            _messageLogged.Listeners?.Invoke(message, logCategoryType);
        }
    }

    /// <summary>Always written, and passed on to the crash reporter.</summary>
    public static void LogException(string message, Exception exception)
    {
        Engine.Log.Write($"{message}: {exception}");
        _exceptionLogged.Listeners?.Invoke(exception);
    }

    public static string GetColorFromType(LogCategoryType logCategoryType) =>
        _logTypeColor.GetValueOrDefault(logCategoryType, "black");

    public static string CreateLogMessage(string message) => $"[Message:{message}],[Time:{(float)Time.Real}]";

    public static string FormatMessageWithCategory(string color, LogCategoryType logCategoryType, string message) =>
        $"<color={color}><b>[{logCategoryType}]</b></color>{message}";

    /// <param name="status">False disables the category.</param>
    public static void ToggleLogCategoryType(LogCategoryType logCategoryType, bool status)
    {
        if (status)
        {
            _state.Value.DisabledTypes.Remove(logCategoryType);
        }
        else
        {
            _state.Value.DisabledTypes.Add(logCategoryType);
        }
    }

    public static void ClearDisabledLogTypes() => _state.Value.DisabledTypes.Clear();

    private sealed class State
    {
        public readonly HashSet<LogCategoryType> DisabledTypes = [];
        public bool IsEnabled;
        public bool IsDebugBuild =
#if DEBUG
            true;
#else
            false;
#endif
    }
}
