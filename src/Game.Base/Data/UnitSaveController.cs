using Game.Core;

namespace Game.Data;

/// <summary>
/// What the rules for pets and for champions share: units that stand in slots, and refusals that say why. A rule checks first;
/// then it pays, hands over the goods and saves in one step, so that no screen can forget a part.
/// </summary>
public abstract class UnitSaveController<TUnit>(LogCategoryType logCategory)
    where TUnit : struct, Enum
{
    /// <summary>The saved units by slot; empty slots have no entry.</summary>
    protected abstract Dictionary<int, TUnit> Lineup { get; }

    protected abstract int SlotCount { get; }

    protected IEnumerable<int> Slots => Enumerable.Range(0, SlotCount);

    public abstract bool IsSlotUnlocked(int slotIndex);

    public int GetUnlockedSlotCount()
    {
        int count = 0;
        for (int slot = 0; slot < SlotCount; slot++)
        {
            count += IsSlotUnlocked(slot) ? 1 : 0;
        }

        return count;
    }

    /// <summary>The first open slot without a unit; -1 if there is none.</summary>
    protected bool FindEmptySlot(out int slotIndex) =>
        (slotIndex = Slots.FirstOrDefault(slot => IsSlotUnlocked(slot) && !Lineup.ContainsKey(slot), -1)) >= 0;

    protected bool FindUnit(int slotIndex, out TUnit unit) => Lineup.TryGetValue(slotIndex, out unit);

    /// <summary>The unit's slot; -1 if it stands in none.</summary>
    protected bool FindSlot(TUnit unit, out int slotIndex) =>
        (slotIndex = Lineup.Keys.FirstOrDefault(slot => EqualityComparer<TUnit>.Default.Equals(Lineup[slot], unit), -1)) >= 0;

    /// <summary>In slot order.</summary>
    protected List<(int Slot, TUnit Unit)> GetSortedLineup() => [.. Lineup.OrderBy(static entry => entry.Key).Select(static entry => (entry.Key, entry.Value))];

    protected void Report(string message) => VaskLogger.Log(message, logCategory);

    /// <returns>Always false.</returns>
    protected bool Refuse(string reason)
    {
        Report(reason);
        return false;
    }
}
