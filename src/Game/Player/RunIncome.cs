using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>
/// What a run has made of the player's income. Gates raise it. Everyone in the crowd carries the same share of the coins, so that whoever falls on
/// the road lowers it, and the morale of the others.
/// </summary>
public sealed class RunIncome(CrowdController crowd)
{
    /// <summary>What gates have added: 0.1 for a tenth.</summary>
    public float GateGain { get; private set; }

    /// <summary>Of all who were in the crowd, the share that it still has, or had at the finish line. Hard eras don't count losses: it stays 1.</summary>
    public float KeptShare { get; private set; } = 1;

    /// <summary>What losses leave of everyone's damage at the wall.</summary>
    public float Morale => MathF.Pow(KeptShare, GameContent.Current.Balance.MoraleExponent);

    /// <summary>What the income has gained in all, or lost if it's negative.</summary>
    public float Gain => (1 + GateGain) * KeptShare - 1;

    private static CurrencyType Currency => GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType;

    private static float Multiplier => CurrencyManager.Instance.GetIncomeMultiplier(Currency);

    public void PassGate(float value)
    {
        GateGain += (1 + GateGain) * value / MathF.Max(0.01f, Multiplier);
        CurrencyManager.Instance.IncreaseIncomeMultiplier(Currency, value);
    }

    /// <summary>Call while the crowd is on the road.</summary>
    public void CountLosses()
    {
        int alive = crowd.GetAliveWarriorCount();
        if (alive == 0 || Currency != CurrencyType.Coin)
        {
            return;
        }

        float share = (float)alive / (alive + crowd.Fallen);
        if (share != KeptShare)
        {
            Multiply(share / KeptShare);
            KeptShare = share;
        }
    }

    /// <summary>Call when a changed stat has set the income back to that of the run's start.</summary>
    public void Reapply() => Multiply(1 + Gain);

    private static void Multiply(float factor) => CurrencyManager.Instance.IncreaseIncomeMultiplier(Currency, Multiplier * (factor - 1));
}
