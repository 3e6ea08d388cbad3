using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Mine;

/// <summary>
/// The rules of digging. A move spends its tool, breaks, pays and scrolls in one call, so quitting during its
/// animation loses nothing.
/// </summary>
public sealed class MineBoard
{
    private static readonly CellConfig _emptyCell = new();

    private readonly MineSystemConfiguration _configuration;
    private readonly MineSystemPersistentData _save;
    private readonly MineCellEffectorsController _tools;

    /// <summary>A chest's state isn't saved; it is found again from the grid.</summary>
    private readonly HashSet<MineCellData> _reachedChests = [];

    public MineBoard(MineSystemConfiguration configuration, MineSystemPersistentData save, MineCellEffectorsController tools)
    {
        (_configuration, _save, _tools) = (configuration, save, tools);
        MineGrid = new(configuration, save);
        RefreshInteractableCellItems();
        HandleInteractableCellScroll();
    }

    public MineGrid MineGrid { get; }

    public bool HasInteractableBrick(GridPosition position) => MineGrid[position] is { IsInteractable: true } cell && cell.IsBrick();

    /// <summary>True if the brick or chest has been reached.</summary>
    public bool IsInteractable(MineCellData cell) => cell.IsInteractable || _reachedChests.Contains(cell);

    /// <summary>True if the cell holds a chest that has not been claimed.</summary>
    /// <param name="configRowIndex">The cell's row in the whole mine.</param>
    public bool HasChest(MineCellData cell, int configRowIndex) => cell.CellConfig!.CellType == CellType.ChestReward &&
        !_save.ClaimedChestRewardDatas.Exists(claim => claim.ConfigRowPosition == _configuration.GetChestBlock(configRowIndex, cell.Column).Top);

    public bool HasClaimableChest(GridPosition position) => IsInteractable(MineGrid[position]) && HasChest(MineGrid[position], _save.TopRowIndex + position.Row);

    /// <summary>Digs with a tool. A pickaxe is spent only on a lit brick; a booster is spent whatever it hits.</summary>
    /// <returns>Null if nothing was spent.</returns>
    public MineMove? OnBoardChanged(MineCellEffector tool, GridPosition target)
    {
        if (!target.IsVisible || !(tool.IsBooster || HasInteractableBrick(target)) || !_tools.TryUse(tool.CurrencyType))
        {
            return null;
        }

        var steps = tool.GetAffectedCoordinates(target).ConvertAll(step => step.ConvertAll(position => Hit(position, tool)));
        var hits = steps.SelectMany(static step => step).ToList();
        if (!hits.Exists(static hit => hit.Brick != null))
        {
            return new(tool, target, steps, []);
        }

        RefreshInteractableCellItems();
        return new(tool, target, steps, [.. HandleDynamiteScroll(hits), .. HandleInteractableCellScroll()]);
    }

    /// <summary>Pays a chest and saves. A chest that fills several cells is paid once: its top row remembers the claim.</summary>
    /// <returns>The rewards to show; empty if there is no chest to claim.</returns>
    public List<(RewardType Type, float Amount)> Claim(GridPosition position) => !HasClaimableChest(position) ? [] : RewardGranter.Grant(() =>
    {
        int index = MineGrid[position].CellConfig!.ChestRewardIndex;
        _save.ClaimedChestRewardDatas.Add(new() { RewardIndex = index, ConfigRowPosition = _configuration.GetChestBlock(_save.TopRowIndex + position.Row, position.Column).Top });
        return _configuration.GetChestRewards(index).ConvertAll(static reward =>
        {
            reward.RewardType.AsCurrencyType().Receive(reward.Amount);
            return (reward.RewardType, reward.Amount);
        });
    });

    private MineHit Hit(GridPosition position, MineCellEffector tool)
    {
        var cell = MineGrid[position];
        if (!cell.IsBrick())
        {
            return new(position, null, IsBroken: false);
        }

        var brick = cell.CellConfig!;
        cell.Health = tool.IsBooster ? 0 : Math.Max(0, cell.Health - 1);
        if (cell.Health > 0)
        {
            return new(position, brick, IsBroken: false);
        }

        cell.CellConfig = _emptyCell;
        cell.IsInteractable = false;
        return new(position, brick, IsBroken: true, TryAddBrickReward(brick));
    }

    /// <returns>The amount credited, which includes the currency's income multiplier.</returns>
    private float TryAddBrickReward(CellConfig brick)
    {
        var currency = MineUtils.MineBrickTypeToCurrencyType(brick.BrickType);
        if (currency == CurrencyType.None)
        {
            return 0;
        }

        if (currency.IsMineTool())
        {
            _tools.AddTool(currency, (int)brick.RewardAmount, updateImmediate: false);
            return (int)brick.RewardAmount;
        }

        float before = currency.Balance();
        currency.Receive(brick.RewardAmount, GameMode.Mine);
        if (currency == CurrencyType.Diamond)
        {
            OmbreluxLogger.Current.DiamondEarned("mine", (int)brick.RewardAmount);
        }

        return currency.Balance() - before;
    }

    /// <summary>A blast that reaches below the visible rows brings its lowest cell into view.</summary>
    private List<MineCellData[]> HandleDynamiteScroll(List<MineHit> hits)
    {
        int rowsBelow = hits.Max(static hit => hit.Position.Row) - (MineGrid.VisualRows - 1);
        return [.. Enumerable.Range(0, Math.Max(0, rowsBelow)).Select(_ => ShiftOneRow())];
    }

    /// <summary>Shifts the window until the tunnel no longer reaches the last visible row.</summary>
    private List<MineCellData[]> HandleInteractableCellScroll()
    {
        List<MineCellData[]> newRows = [];
        while (MineGrid.FindInteractableCells().ReachesLastRow)
        {
            newRows.Add(ShiftOneRow());
        }

        return newRows;
    }

    private MineCellData[] ShiftOneRow()
    {
        var newRow = MineGrid.ShiftGridUp();
        RefreshInteractableCellItems();
        return newRow;
    }

    /// <summary>Nothing that is lit turns dark again.</summary>
    private void RefreshInteractableCellItems()
    {
        foreach (var position in MineGrid.FindInteractableCells().Bricks)
        {
            MineGrid[position].IsInteractable = true;
        }

        _reachedChests.UnionWith(MineGrid.FloodFill(0).Select(position => MineGrid[position]).Where(static cell => cell.CellConfig!.CellType == CellType.ChestReward));
    }
}
