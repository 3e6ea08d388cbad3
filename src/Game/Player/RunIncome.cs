using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>What the gates of a run have made of the player's income.</summary>
public sealed class RunIncome
{
    /// <summary>0.1 for a tenth.</summary>
    public float GateGain { get; private set; }

    private static CurrencyType Currency => GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType;

    private static float Multiplier => CurrencyManager.Instance.GetIncomeMultiplier(Currency);

    public void PassGate(float value)
    {
        GateGain += (1 + GateGain) * value / MathF.Max(0.01f, Multiplier);
        CurrencyManager.Instance.IncreaseIncomeMultiplier(Currency, value);
    }

    /// <summary>Call when a changed stat has set the income back to that of the run's start.</summary>
    public void Reapply() => CurrencyManager.Instance.IncreaseIncomeMultiplier(Currency, Multiplier * GateGain);
}
