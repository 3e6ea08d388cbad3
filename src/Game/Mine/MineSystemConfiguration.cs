using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Mine;

/// <summary>What the mine is made of, and what its shop sells.</summary>
[Table]
[WarmUp("mine/mine")]
public sealed class MineSystemConfiguration
{
    /// <summary>A type that is not listed breaks at the first hit.</summary>
    public Dictionary<BrickType, BrickConfig> BrickConfigs = [];

    /// <summary>The contents of the chests, by <see cref="CellConfig.ChestRewardIndex"/>.</summary>
    public List<ChestRewardConfig> ChestRewardConfigs = [];

    /// <summary>The cell that each character of <see cref="BoardMatrix"/> stands for.</summary>
    public Dictionary<char, CellConfig> Legend = [];

    /// <summary>The shaft from the top down, one character per cell. It repeats without end.</summary>
    public List<string> BoardMatrix = [];

    /// <summary>Product ids.</summary>
    public List<string> PickaxeOffers = [], MinePacks = [];
    public RWAdSource FreePickaxeRWAdSource = null!;

    public static MineSystemConfiguration Current => Tables.Get<MineSystemConfiguration>("mine/mine");

    /// <param name="row">Counted from the top of the whole mine.</param>
    public CellConfig GetCellConfig(int row, int column) => Legend[BoardMatrix[row % BoardMatrix.Count][column]];

    /// <summary>The block of chest cells around a cell, which holds one chest; just the cell if it has no chest in the shaft.</summary>
    /// <param name="row">Counted from the top of the whole mine.</param>
    public (int Top, int Left, int Bottom, int Right) GetChestBlock(int row, int column)
    {
        var (top, left, bottom, right) = (row, column, row, column);
        for (; row - top < BoardMatrix.Count && IsChest(top - 1, column); top--) { }

        for (; bottom - row < BoardMatrix.Count && IsChest(bottom + 1, column); bottom++) { }

        for (; IsChest(row, left - 1); left--) { }

        for (; IsChest(row, right + 1); right++) { }

        return (top, left, bottom, right);
    }

    public int GetHealth(BrickType brickType) => BrickConfigs.GetValueOrDefault(brickType)?.Health ?? 1;

    /// <summary>An index outside the list takes the last chest.</summary>
    public List<RewardInfo> GetChestRewards(int index) => (ChestRewardConfigs.ElementAtOrDefault(index) ?? ChestRewardConfigs[^1]).ChestRewards;

    private bool IsChest(int row, int column) =>
        row >= 0 && column is >= 0 and < MineGrid.Columns && GetCellConfig(row, column).CellType == CellType.ChestReward;
}
