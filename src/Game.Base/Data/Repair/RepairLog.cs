using Engine;

namespace Game.Data;

/// <summary>Logs the repairs of one save section or remote record, and has helpers for the common ones.</summary>
public sealed class RepairLog(string owner)
{
    /// <summary>The first word of every line written here.</summary>
    public const string Prefix = "Repaired";

    public void Report(string repair) => Log.Write($"{Prefix} {owner}: {repair}.");

    /// <summary>For limits that are not constants, such as the length of a table.</summary>
    public void Clamp(ref int value, int min, int max, string name)
    {
        int clamped = Math.Clamp(value, min, Math.Max(min, max));
        if (clamped != value)
        {
            Report($"{name} was {value} and is now {clamped}");
            value = clamped;
        }
    }

    /// <param name="entries">Describes the removed entries, such as "cards that no longer exist".</param>
    public void RemoveAll<T>(ICollection<T> collection, Func<T, bool> isImpossible, string entries)
    {
        var impossible = collection.Where(isImpossible).ToList();
        impossible.ForEach(entry => collection.Remove(entry));
        if (impossible.Count > 0)
        {
            Report($"removed {impossible.Count} {entries}");
        }
    }

    /// <summary>Keeps the first entry of each key.</summary>
    public void RemoveDuplicates<T, TKey>(List<T> list, Func<T, TKey> key, string entries)
    {
        var seen = new HashSet<TKey>();
        if (list.RemoveAll(entry => !seen.Add(key(entry))) is > 0 and var count)
        {
            Report($"removed {count} duplicate {entries}");
        }
    }
}
