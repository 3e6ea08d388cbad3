namespace Game.Mine;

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

/// <summary>The contents of a mine cell.</summary>
public sealed class CellConfig
{
    public CellType CellType;
    public BrickType BrickType;

    /// <summary>The amount awarded for breaking the brick.</summary>
    public float RewardAmount;
    public int ChestRewardIndex;
}
