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
    public const string CACHED_OPEN_RESPONSE = "CACHED_OPEN_RESPONSE";

    /// <summary>Seconds, over all starts.</summary>
    public const string TimeSpend = "TimeSpend";
}
