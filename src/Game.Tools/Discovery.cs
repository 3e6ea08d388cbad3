namespace Game.Tools;

/// <summary>Finds the classes that features add to the tools, so features need no central list.</summary>
internal static class Discovery
{
    /// <summary>Creates one instance of every class in this assembly that implements <typeparamref name="T"/>, ordered by class name.</summary>
    public static List<T> CreateAll<T>() =>
    [
        .. typeof(Discovery).Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && !type.IsNestedPrivate && type.IsAssignableTo(typeof(T)))
            .OrderBy(static type => type.Name, StringComparer.Ordinal)
            .Select(static type => (T)Activator.CreateInstance(type)!),
    ];
}
