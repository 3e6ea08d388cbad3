namespace Game.Levels;

/// <summary>What one of the end wall's lanes demands and pays.</summary>
public sealed record WallLane
{
    public static readonly WallLane Plain = new();

    /// <summary>Multiplies the health of its blocks.</summary>
    public float Health { get; init; } = 1;

    /// <summary>Multiplies the coins in its blocks.</summary>
    public float Coins { get; init; } = 1;

    /// <summary>In each of its blocks.</summary>
    public int Diamonds { get; init; }

    /// <summary>The share of the crowd's warriors that fall at its last block in each part of the wall, but for the last part.</summary>
    public float Toll { get; init; }

    public bool IsGolden => Health > 1 && Diamonds == 0;
}
