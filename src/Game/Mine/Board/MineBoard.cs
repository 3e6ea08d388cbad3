using Game.Core;
using Game.Data;

namespace Game.Mine;

/// <summary>
/// The rules of digging. A move spends its tool, breaks, pays and scrolls in one call, so leaving or quitting during its
/// animation loses nothing.
/// </summary>
public sealed class MineBoard
{
    private static readonly CellConfig _emptyCell = new();

    private readonly MineSystemConfiguration _configuration;
    private readonly MineSystemPersistentData _save;
    private readonly MineCellEffectorsController _tools;

    public MineBoard(MineSystemConfiguration configuration, MineSystemPersistentData save, MineCellEffectorsController tools)
    {
        (_configuration, _save, _tools) = (configuration, save, tools);
        MineGrid = new(configuration, save);
        Scroll(forcedRows: 0);
    }

    public MineGrid MineGrid { get; }

    public bool HasInteractableBrick(GridPosition position) => MineGrid[position] is { IsInteractable: true } cell && cell.IsBrick();

    /// <summary>True if the cell holds a chest that has not been claimed. A claim is remembered by the chest's row in the whole mine.</summary>
    public bool HasChest(MineCellData cell) => cell.CellConfig!.CellType == CellType.ChestReward &&
        !_save.ClaimedChestRewardDatas.Exists(claim => claim.ConfigRowPosition == _save.TopRowIndex + cell.Row);

    public bool HasClaimableChest(GridPosition position) => MineGrid[position].IsInteractable && HasChest(MineGrid[position]);

    /// <summary>A pickaxe is spent only on a lit brick; a booster is spent whatever it hits.</summary>
    /// <returns>Null if nothing was spent.</returns>
    public MineMove? TryMove(MineCellEffector tool, GridPosition target)
    {
        if (!target.IsVisible || !(tool.IsBooster || HasInteractableBrick(target)) || !_tools.TryUse(tool.CurrencyType))
        {
            return null;
        }

        var steps = tool.GetAffectedCoordinates(target).ConvertAll(step => step.ConvertAll(position => Hit(position, tool)));
        var hits = steps.SelectMany(static step => step).ToList();

        // A blast that reaches below the visible rows brings its lowest cell into view.
        int rowsBelow = hits.Max(static hit => hit.Position.Row) - (MineGrid.VisualRows - 1);
        return new(tool, target, steps, hits.Exists(static hit => hit.Brick != null) ? Scroll(rowsBelow) : []);
    }

    /// <summary>Pays a chest and saves.</summary>
    /// <returns>The rewards to show; empty if there is no chest to claim.</returns>
    public List<(RewardType Type, float Amount)> TryClaimChest(GridPosition position) => !HasClaimableChest(position) ? [] : RewardGranter.Grant(() =>
    {
        int index = MineGrid[position].CellConfig!.ChestRewardIndex;
        _save.ClaimedChestRewardDatas.Add(new() { RewardIndex = index, ConfigRowPosition = _save.TopRowIndex + position.Row });
        return _configuration.GetChestRewards(index).ConvertAll(static reward =>
        {
            CurrencyManager.Instance.IncreaseCurrency(new(reward.RewardType.AsCurrencyType(), reward.Amount, GameMode.Unknown, CurrencyActionSource.None));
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
        if (cell.Health == 0)
        {
            (cell.CellConfig, cell.IsInteractable) = (_emptyCell, false);
            PayReward(brick);
        }

        return new(position, brick, IsBroken: cell.Health == 0);
    }

    private void PayReward(CellConfig brick)
    {
        var currency = MineUtils.MineBrickTypeToCurrencyType(brick.BrickType);
        if (currency.IsMineTool())
        {
            _tools.AddTool(currency, (int)brick.RewardAmount, updateImmediate: false);
        }
        else if (currency != CurrencyType.None)
        {
            CurrencyManager.Instance.IncreaseCurrency(new(currency, brick.RewardAmount, GameMode.Mine, CurrencyActionSource.None));
        }

        if (currency == CurrencyType.Diamond)
        {
            MineManager.Analytics.DiamondEarned("mine", (int)brick.RewardAmount);
        }
    }

    /// <summary>Shifts the window until the tunnel no longer reaches the last visible row, lighting what can be reached on the way.</summary>
    private List<MineCellData[]> Scroll(int forcedRows)
    {
        List<MineCellData[]> newRows = [];
        while (true)
        {
            var tunnel = MineGrid.FindTunnel();
            RefreshInteractableCells(tunnel);
            if (newRows.Count >= forcedRows && !tunnel.Any(static position => position.Row == MineGrid.VisualRows - 1))
            {
                return newRows;
            }

            newRows.Add(MineGrid.ShiftGridUp());
        }
    }

    /// <summary>Nothing that is lit turns dark again.</summary>
    private void RefreshInteractableCells(HashSet<GridPosition> tunnel)
    {
        // Without a tunnel, as after a jump to another depth, digging starts from the top.
        var reached = tunnel.Count == 0 ? MineGrid.Positions.Take(MineGrid.Columns) : tunnel.SelectMany(static position => position.Neighbours);
        var chests = MineGrid.FloodFill(0).Where(position => MineGrid[position].CellConfig!.CellType == CellType.ChestReward);
        foreach (var position in reached.Where(position => MineGrid[position].IsBrick()).Concat(chests))
        {
            MineGrid[position].IsInteractable = true;
        }
    }
}
