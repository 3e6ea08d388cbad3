namespace Engine;

public enum Repeat
{
    /// <summary>From the start again.</summary>
    Restart,

    /// <summary>There and back.</summary>
    Yoyo,

    /// <summary>Each loop begins where the last one ended.</summary>
    Incremental,
}
