namespace Game.Tools;

/// <summary>How well the automatic player steers.</summary>
public enum Steering
{
    /// <summary>Takes the better side of every row and avoids hazards.</summary>
    Best,

    /// <summary>Collects warriors and coins, but reads neither gates nor walls and sees everything late.</summary>
    Worst,

    /// <summary>Never touches the screen during a run.</summary>
    None,

    /// <summary>Steers once, into the left lane, and lets go.</summary>
    Left,

    /// <summary>The same on the right.</summary>
    Right,

    /// <summary>Chooses as <see cref="Best"/> does, but looks up seldom and reacts late.</summary>
    Late,
}
