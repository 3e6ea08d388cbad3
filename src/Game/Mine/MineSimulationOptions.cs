/*
 * Debug commands for the mine, which change the player's real tool balances and saved depth.
 */
using Game.Data;
using Game.Debugging;

namespace Game.Mine;

public sealed class MineSimulationOptions() : VaskOptions("Mine")
{
    /// <summary>
    /// Usable while the mine is switched off, because the manager creates the tools controller
    /// regardless.
    /// </summary>
    private static MineCellEffectorsController Tools => MineManager.Instance.MineCellEffectorsController;

    public void AddPickaxe() => Tools.AddTool(CurrencyType.Pickaxe, 1, updateImmediate: true);

    public void Add10Pickaxe() => Tools.AddTool(CurrencyType.Pickaxe, 10, updateImmediate: true);

    public void AddDynamite() => Tools.AddTool(CurrencyType.Dynamite, 1, updateImmediate: true);

    public void AddDrill() => Tools.AddTool(CurrencyType.Drill, 1, updateImmediate: true);

    public void ResetMineCurrencies()
    {
        Tools.SetTool(CurrencyType.Pickaxe, 0);
        Tools.SetTool(CurrencyType.Drill, 0);
        Tools.SetTool(CurrencyType.Dynamite, 0);
    }

    /// <summary>
    /// Moves only the depth counter: a depth of 13 metres becomes 113, while the cells already in
    /// the window keep their contents.
    /// </summary>
    public void ScrollBoard100Meter() => MineManager.SaveData.TopRowIndex += 100;

    public void LogAllCells() => MineManager.Instance.MineBoard.MineGrid.LogAllCells();
}
