using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="ListUtils"/>.</summary>
public static class ListExtras
{
    extension(ListUtils)
    {
        /// <summary>Returns the middle item first, then its neighbors, alternating lower and higher.</summary>
        public static List<T> AlternateFromMiddle<T>(IReadOnlyList<T> list) => [.. list.Select((_, step) => list[ListUtils.IndexFromMiddle(step, list.Count)])];
    }

    public static T GetRandomItem<T>(this IReadOnlyList<T> list) => list[Rng.Shared.NextInt(list.Count)];
}
