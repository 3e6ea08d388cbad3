/*
 * Passes each change to the subclass's total first and then to the listeners, so a listener that
 * reads the stat finds it updated.
 */
using Engine;
using Game.Player;

namespace Game.Hero;

/// <summary>A stat source whose totals live in the saved game.</summary>
public abstract class HeroStatsSource : GenericStatsController
{
    public override void IncreaseStat(float value, StatType statType)
    {
        AddToTotal(value, statType);
        OnStatChange?.Invoke(new StatChangeParams(value, statType, StatSourceFlag));
    }

    /// <summary>
    /// Listeners receive a signed change: a decrease of 5 is announced as -5.
    /// </summary>
    public override void DecreaseStat(float value, StatType statType) => IncreaseStat(-value, statType);

    protected abstract void AddToTotal(float value, StatType statType);
}
