namespace Game.Extras;

public static class EnumerableUtils
{
    /// <summary>Keeps the first item for each key.</summary>
    public static IEnumerable<T> DistinctBy<T, TKey>(IEnumerable<T> items, Func<T, TKey> keySelector) => Enumerable.DistinctBy(items, keySelector);
}
