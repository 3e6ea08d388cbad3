namespace Game.Tools;

/// <summary>Something in the middle of the road that a player who steers avoids.</summary>
internal enum RoadThreat
{
    Pillar,
    Guards,
    Shooters,

    /// <summary>A blade that reaches from one side into the middle.</summary>
    Saw,

    /// <summary>A narrow red gate.</summary>
    Toll,
}
