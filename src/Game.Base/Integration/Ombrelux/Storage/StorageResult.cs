namespace Game.Integration;

/// <summary>The result of loading the saved game.</summary>
public enum StorageResult
{
    /// <summary>No saved game exists yet.</summary>
    NotFound,
    Loaded,

    /// <summary>The saved game could not be fully parsed.</summary>
    Corrupt,
    AlreadyLoaded,
}
