namespace Game;

/// <summary>How money begins its flight to its counter.</summary>
public enum CurrencyParticleType
{
    /// <summary>Nothing is shown.</summary>
    Unknown = 0,

    /// <summary>From a place on the screen.</summary>
    UIPosition = 1,

    /// <summary>From a place in the world.</summary>
    WorldPosition = 2,

    /// <summary>One coin is thrown in the world first.</summary>
    WorldPositionSingle3D = 3,

    /// <summary>Up to five coins are thrown in the world first.</summary>
    WorldPositionMultiple3D = 4,
}
