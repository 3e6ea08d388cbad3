namespace Game;

/// <summary>Objects of a common base, found by their type. The first one of a type stays.</summary>
public sealed class ServiceLocator<T>
    where T : class
{
    private readonly OrderedDictionary<Type, T> _services = [];

    public void Register(T service) => _services.TryAdd(service.GetType(), service);

    public void RegisterAs<TS>(T service) => _services.TryAdd(typeof(TS), service);

    public void Unregister(T service) => _services.Remove(service.GetType());

    public void Unregister<TS>() => _services.Remove(typeof(TS));

    /// <summary>The one of exactly this type, null if there is none.</summary>
    public TS? Get<TS>()
        where TS : class, T =>
        _services.TryGetValue(typeof(TS), out var service) ? (TS)service : null;

    public List<T> GetAll() => [.. _services.Values];
}
