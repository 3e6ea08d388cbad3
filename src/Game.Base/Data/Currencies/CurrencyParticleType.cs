namespace Game.Data;

/// <summary>Where a currency fly-in starts.</summary>
public enum CurrencyParticleType
{
    /// <summary>No particles are shown.</summary>
    Unknown = 0,

    /// <summary>From a canvas position.</summary>
    UIPosition = 1,

    /// <summary>From a world position.</summary>
    WorldPosition = 2,

    /// <summary>One coin is thrown in the world first.</summary>
    WorldPositionSingle3D = 3,

    /// <summary>Up to five coins are thrown in the world first.</summary>
    WorldPositionMultiple3D = 4,
}
