using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>A table that gives a value for each key.</summary>
public abstract class AssetDictionary<T1, T2>
    where T1 : notnull
{
    public Dictionary<T1, T2> Dictionary = [];

    public bool TryGetValue(T1 key, [MaybeNullWhen(false)] out T2 value) => Dictionary.TryGetValue(key, out value);

    /// <summary>A value that is there already stays.</summary>
    public void TryAdd(T1 key, T2 value) => Dictionary.TryAdd(key, value);
}
