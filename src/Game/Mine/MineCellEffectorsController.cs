/*
 * Adds tools to the player's currency balances and tells listeners about it. Each public method
 * raises its balance first and then invokes its own callback, so a listener that reads the balance
 * gets the new amount. Without a listener the tools are still added.
 */
using Game.Core;
using Game.Data;

namespace Game.Mine;

/// <summary>The player's tools for the mine.</summary>
public sealed class MineCellEffectorsController
{
    /// <summary>The argument is true if the button should show the new amount immediately.</summary>
    public Action<bool>? OnPickaxeAdded { get; set; }

    /// <summary>
    /// Attach with +=, since a plain assignment drops the handlers already there.
    /// </summary>
    public Action<bool>? OnDrillAdded { get; set; }

    public Action<bool>? OnDynamiteAdded { get; set; }

    public void AddPickaxe(int amount, bool updateImmediate)
    {
        Add(CurrencyType.Pickaxe, amount);
        OnPickaxeAdded?.Invoke(updateImmediate);
    }

    public void AddDrill(int amount, bool updateImmediate)
    {
        Add(CurrencyType.Drill, amount);
        OnDrillAdded?.Invoke(updateImmediate);
    }

    public void AddDynamite(int amount, bool updateImmediate)
    {
        Add(CurrencyType.Dynamite, amount);
        OnDynamiteAdded?.Invoke(updateImmediate);
    }

    private static void Add(CurrencyType tool, int amount) =>
        CurrencyManager.Instance.IncreaseCurrency(new(tool, amount, GameMode.Unknown, CurrencyActionSource.None));
}
