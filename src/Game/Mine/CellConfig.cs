namespace Game;

public enum CellType
{
    Empty,
    Brick,
    ChestReward,
}

public enum BrickType
{
    None,
    Soil,
    Stone,
    SoilRuby,
    SoilDiamond,
    SoilCoal,
    StoneRuby,
    StoneDiamond,
    StoneCoal,
    SoilPickaxe,
    SoilDrill,
    SoilDynamite,
    StonePickaxe,
    StoneDrill,
    StoneDynamite,
}

/// <summary>What a cell of the mine holds.</summary>
public sealed class CellConfig
{
    public CellType CellType;
    public BrickType BrickType;

    /// <summary>How much a broken brick pays.</summary>
    public float RewardAmount;
    public int ChestRewardIndex;
}
