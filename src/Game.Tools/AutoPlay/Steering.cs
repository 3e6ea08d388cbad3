namespace Game.Tools;

/// <summary>How well the automatic player steers.</summary>
public enum Steering
{
    /// <summary>Takes the better side of every row and avoids hazards.</summary>
    Best,

    /// <summary>Takes the worse gate of every pair and ignores hazards, but still collects warriors.</summary>
    Worst,

    /// <summary>Never touches the screen during a run.</summary>
    None,
}
