namespace Game.Core;

/// <summary>A registry of services keyed by type. The first registration of a type wins.</summary>
public sealed class ServiceLocator<T>
    where T : class
{
    private readonly OrderedDictionary<Type, T> _services = [];

    public void Register(T service) => _services.TryAdd(service.GetType(), service);

    public void RegisterAs<TS>(T service) => _services.TryAdd(typeof(TS), service);

    public void Unregister(T service) => _services.Remove(service.GetType());

    public void Unregister<TS>() => _services.Remove(typeof(TS));

    /// <summary>Returns the service registered under exactly this type, or null.</summary>
    public TS? Get<TS>()
        where TS : class, T =>
        _services.TryGetValue(typeof(TS), out var service) ? (TS)service : null;

    /// <summary>In the order of registration. The action may register further services.</summary>
    public void ForEach(Action<T> action)
    {
        for (int i = 0; i < _services.Count; i++)
        {
            action(_services.GetAt(i).Value);
        }
    }
}
