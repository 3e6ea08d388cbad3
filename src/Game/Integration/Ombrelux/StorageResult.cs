namespace Game;

/// <summary>How loading the saved game went.</summary>
public enum StorageResult
{
    /// <summary>There is none yet.</summary>
    Nothing,
    Loaded,

    /// <summary>It can't be read to its end.</summary>
    Damaged,
    AlreadyLoaded,
}
