using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Refills tickets and resets daily counters once per local calendar day.</summary>
public sealed class DataDailyCalculator : Component
{
    private static readonly HostEvent<Action> _dailyCalculatorCheck = new();

    private PlayerData _playerData = null!;
    private EnergyPopupSaveData _energyPopupData = null!;

    /// <summary>Raised after every check, because the refill raises no currency events.</summary>
    public static event Action OnDailyCalculatorCheck { add => _dailyCalculatorCheck.Add(value); remove => _dailyCalculatorCheck.Remove(value); }

    public static DailyTickets Tickets => Tables.Get<DailyTickets>("daily_tickets");

    public void Init()
    {
        _playerData = PlayerData.Current;
        _energyPopupData = EnergyPopupSaveData.Current;
        TryMigrateLastResetDate();
        TryResetDailyDatas();
        GameClock.OnTimeUpdate += _ => TryResetDailyDatas();
    }

    public void TryMigrateLastResetDate()
    {
        if (GameClock.TryPullBackDay(ref _playerData.lastDataResetDate))
        {
            VaskLogger.Log($"{_playerData.lastDataResetDate} is in local time", LogCategoryType.App);
            VaskLogger.Log("Last dailies reset date is ahead of current actual date, it's migrated to actual date!", LogCategoryType.App);
        }
    }

    public void TryResetDailyDatas()
    {
        if (GameClock.TryBeginDay(ref _playerData.lastDataResetDate))
        {
            ReplenishTickets();
            _playerData.LevelSuccessMultiplyWithDiamondUsageCount = 0;
            _energyPopupData.ResetDaily();
        }

        _dailyCalculatorCheck.Listeners?.Invoke();
    }

    /// <summary>Tops tickets up to the daily amount; higher balances are kept.</summary>
    public void ReplenishTickets()
    {
        _playerData.BattleTicket = MathF.Max(_playerData.BattleTicket, Tickets.Battle);
        _playerData.DungeonTicket = MathF.Max(_playerData.DungeonTicket, Tickets.Dungeon);
        _playerData.TowerTicket = MathF.Max(_playerData.TowerTicket, Tickets.Tower);
    }
}

/// <summary>The ticket balances after a daily refill.</summary>
[Table]
public sealed class DailyTickets
{
    public float Battle = 3;
    public float Dungeon = 3;
    public float Tower = 3;
}
