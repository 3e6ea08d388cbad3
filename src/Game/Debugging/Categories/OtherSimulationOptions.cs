/*
 * Debug option that creates an EventDebugger, keeping no reference to it.
 */
namespace Game.Debugging;

public sealed class OtherSimulationOptions() : VaskOptions("Other", OptionPriority.InfrequentSortPriority, priorityOffset: -1)
{
    public void EnableEventDebugger() => _ = new EventDebugger();
}
