namespace Game.Data;

/// <summary>Preference keys of the saved game and the publisher SDK, fixed by existing installations.</summary>
public static class OmbreluxConstants
{
    public const string STORAGE_LOCAL = "OMBRELUX_STORAGE_LOCAL";
    public const string STORAGE_VERSION = "STORAGE_VERSION";

    /// <summary>The last remote config received from the server.</summary>
    public const string REMOTE_CONFIG_FILE = "REMOTE_CONFIG_FILE";
    public const string USER_DB_ID = "USER_DB_ID";
    public const string FIRST_OPEN_TIME = "FIRST_OPEN_TIME";

    /// <summary>The first-open time as a UTC date string.</summary>
    public const string INSTALL_TIME_FOR_CV = "INSTALL_TIME_FOR_CV";

    /// <summary>ID of the last session if it ended offline; otherwise empty.</summary>
    public const string OFFLINE_FLAG = "OFFLINE_FLAG";
    public const string CACHED_OPEN_RESPONSE = "CACHED_OPEN_RESPONSE";

    /// <summary>Total play time in seconds, across all launches.</summary>
    public const string TimeSpend = "TimeSpend";
}
