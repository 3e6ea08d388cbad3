namespace Game;

public static class ClampedList
{
    /// <summary>The item at an index; before the start the first one, beyond the end the last.</summary>
    public static T GetClamped<T>(this IReadOnlyList<T> items, int index) => items[Math.Clamp(index, 0, items.Count - 1)];
}
