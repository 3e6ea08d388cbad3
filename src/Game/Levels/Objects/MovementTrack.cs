namespace Game.Levels;

/// <summary>What shows on the road how far an object moves to the side.</summary>
public enum MovementTrack
{
    None,

    /// <summary>For an object without legs.</summary>
    Rail,

    /// <summary>For one that walks.</summary>
    Path,
}
