namespace Game.Tools;

/// <summary>Finds gallery pages, content rules and automatic-player behaviours by reflection, so features need no central list.</summary>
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
