using System.Diagnostics.CodeAnalysis;

namespace Game.Core;

/// <summary>Base class for content tables that are a key-value map.</summary>
public abstract class AssetDictionary<T1, T2>
    where T1 : notnull
{
    public Dictionary<T1, T2> Dictionary = [];

    public bool TryGetValue(T1 key, [MaybeNullWhen(false)] out T2 value) => Dictionary.TryGetValue(key, out value);
}
