namespace Game;

/// <summary>What the game knows about its content beyond the engine's own checks.</summary>
public static class ContentCheck
{
    /// <summary>
    /// The class that each table is read into, by its file below <c>tables</c> without the ending,
    /// or by its folder with a slash at the end.
    /// </summary>
    public static Dictionary<string, Type> Tables { get; } = new(StringComparer.Ordinal)
    {
    };

    /// <summary>Rules that span several files. Each gives the mistakes it found, naming file and field.</summary>
    public static List<Func<IEnumerable<string>>> Rules { get; } =
    [
    ];
}
