using Game.Core;
using Game.Data;

namespace Game.Mine;

/// <summary>The player's tools for the mine: adds and spends them, and regenerates pickaxes over real time.</summary>
public sealed class MineCellEffectorsController
{
    private readonly Dictionary<CurrencyType, int> _spentInSession = [];

    /// <summary>Raised after every clock tick's regeneration.</summary>
    public event Action? OnManualUpdate;

    /// <summary>Receives the tool, and true if its button should show the new amount immediately.</summary>
    public event Action<CurrencyType, bool>? OnToolAdded;

    public bool IsPickaxeFull => MineUtils.Held(CurrencyType.Pickaxe) >= GetPickaxeLimit();

    private Regeneration Regeneration => field ??= new(MineManager.RemoteData.PickaxeCooldownInSeconds);

    private static ref DateTime RegenerationStart => ref MineManager.SaveData.NextPickaxeRegenerationStartTime;

    public void Init()
    {
        TryMigrateNextPickaxeRegenerationTime();
        TrySetPickaxeAmountForFirstTime();
    }

    public bool IsEffectorAffordable(MineCellEffector effector) => MineUtils.Held(effector.CurrencyType) >= 1;

    public int GetPickaxeLimit() => MineManager.RemoteData.PickaxeLimit + (int)StatsCalculator.Instance.GetStat(StatType.PickaxeLimit, StatSourceFlag.All);

    /// <summary>The time until the next pickaxe; 0 at the limit.</summary>
    public float GetLeftTimeInSeconds() => IsPickaxeFull ? 0 : (float)Regeneration.GetSecondsLeft(RegenerationStart);

    public int GetSpentAmountInSession(CurrencyType tool) => _spentInSession.GetValueOrDefault(tool);

    public void OnMineEnvironmentEnter() => _spentInSession.Clear();

    public void ManualUpdate(DateTime utcNow)
    {
        UpdatePickaxeAmount(utcNow);
        OnManualUpdate?.Invoke();
    }

    public void AddTool(CurrencyType tool, int amount, bool updateImmediate)
    {
        tool.Receive(amount);
        OnToolAdded?.Invoke(tool, updateImmediate);
    }

    public void SetTool(CurrencyType tool, int amount) => CurrencyManager.Instance.SetCurrency(new(tool, amount));

    /// <returns>False if the player holds none.</returns>
    public bool TryUse(CurrencyType tool)
    {
        if (MineUtils.Held(tool) < 1)
        {
            return false;
        }

        if (tool == CurrencyType.Pickaxe && MineUtils.Held(tool) == GetPickaxeLimit())
        {
            RegenerationStart = GameClock.Now;
        }

        _spentInSession[tool] = GetSpentAmountInSession(tool) + 1;
        MineManager.SaveData.TotalSpent(tool)++;
        tool.Pay(1);
        return true;
    }

    private void TryMigrateNextPickaxeRegenerationTime()
    {
        if (Regeneration.TryPullBack(ref RegenerationStart))
        {
            VaskLogger.Log("Next pickaxe regeneration time is ahead of current actual date, it's migrated to actual date!", LogCategoryType.App);
        }
    }

    private void TrySetPickaxeAmountForFirstTime()
    {
        if (RegenerationStart == DateTime.MinValue)
        {
            SetTool(CurrencyType.Pickaxe, Math.Max(GetPickaxeLimit(), MineUtils.Held(CurrencyType.Pickaxe)));
            RegenerationStart = GameClock.Now;
        }
    }

    private void UpdatePickaxeAmount(DateTime utcNow)
    {
        int count = Regeneration.Refill(ref RegenerationStart, utcNow, (int)(GetPickaxeLimit() - MineUtils.Held(CurrencyType.Pickaxe)));
        if (count > 0)
        {
            AddTool(CurrencyType.Pickaxe, count, updateImmediate: true);
        }
    }
}
