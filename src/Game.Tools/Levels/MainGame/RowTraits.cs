namespace Game.Tools;

/// <summary>What <see cref="RowBuilder"/> has to know about a <see cref="RoadRow"/> before it builds the row.</summary>
[Flags]
internal enum RowTraits
{
    None = 0,

    /// <summary>A danger placed before the row would hide it or close the road.</summary>
    NeedsClearApproach = 1,

    /// <summary>The row brings a danger of its own, which a crowd in the middle runs into.</summary>
    HurtsMiddle = 2 | NeedsClearApproach,

    TwoGates = 4,

    /// <summary>The row offers coins at most, or the same on both sides.</summary>
    NoBetterSide = 8,
}
