using Engine;

namespace Game.Core;

public static class ListUtils
{
    /// <summary>The index to visit in a step: the middle first, then its neighbours, alternating lower and higher.</summary>
    public static int IndexFromMiddle(int step, int count) => count / 2 + (step % 2 == 0 ? step / 2 : -(step + 1) / 2);

    /// <summary>Returns the item at the index, clamped to the list's bounds.</summary>
    public static T GetItemInRange<T>(this IReadOnlyList<T> list, int index) => list[Math.Clamp(index, 0, list.Count - 1)];

    /// <summary>
    /// Like the list's own Find, but passes a value to the predicate, which then needs no closure:
    /// <c>cards.Find(key, static (card, key) => card.Key == key)</c>.
    /// </summary>
    public static T? Find<T, TArgument>(this List<T> list, TArgument argument, Func<T, TArgument, bool> matches)
        where T : class
    {
        foreach (var item in list)
        {
            if (matches(item, argument))
            {
                return item;
            }
        }

        return null;
    }

    /// <summary>Like the list's own Exists, but without a closure.</summary>
    public static bool Exists<T, TArgument>(this List<T> list, TArgument argument, Func<T, TArgument, bool> matches)
        where T : class => list.Find(argument, matches) != null;

    public static void Shuffle<T>(this IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int other = Rng.Shared.NextInt(i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>Yields indices from the middle outwards; for a count of 5: 2, 1, 3, 0, 4.</summary>
    public static IEnumerable<int> GetMiddleFirstAlternatingOrder(int count) =>
        Enumerable.Range(0, count).Select(step => IndexFromMiddle(step, count));
}
