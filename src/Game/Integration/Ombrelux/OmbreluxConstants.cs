namespace Game;

/// <summary>Where the publisher's part of the game keeps things in the preferences.</summary>
public static class OmbreluxConstants
{
    public const string STORAGE_LOCAL = "OMBRELUX_STORAGE_LOCAL";
    public const string STORAGE_VERSION = "STORAGE_VERSION";

    /// <summary>The last remote configuration that a server sent.</summary>
    public const string REMOTE_CONFIG_FILE = "REMOTE_CONFIG_FILE";
    public const string USER_DB_ID = "USER_DB_ID";
    public const string FIRST_OPEN_TIME = "FIRST_OPEN_TIME";

    /// <summary>The same moment as a date in UTC.</summary>
    public const string INSTALL_TIME_FOR_CV = "INSTALL_TIME_FOR_CV";

    /// <summary>The session that ended without a network; empty if the last one had it.</summary>
    public const string OFFLINE_FLAG = "OFFLINE_FLAG";
    public const string CACHED_OPEN_RESPONSE = "CACHED_OPEN_RESPONSE";

    /// <summary>Seconds, over all starts.</summary>
    public const string TimeSpend = "TimeSpend";
}
