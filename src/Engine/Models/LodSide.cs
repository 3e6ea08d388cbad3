namespace Engine;

/// <summary>The side from which a level of detail looks like its model.</summary>
internal enum LodSide : byte
{
    /// <summary>From anywhere.</summary>
    Any,

    /// <summary>Upright and from behind, as the player sees the crowd and the scenery.</summary>
    Back,

    /// <summary>Upright and from the front, as the player sees enemies.</summary>
    Front,
}
