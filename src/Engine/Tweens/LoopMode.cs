namespace Engine;

public enum LoopMode
{
    /// <summary>Each loop starts again from the start value.</summary>
    Restart,

    /// <summary>Loops alternate between forwards and backwards.</summary>
    Yoyo,

    /// <summary>Each loop starts where the previous one ended.</summary>
    Incremental,
}
