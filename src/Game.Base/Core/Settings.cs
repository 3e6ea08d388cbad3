using Engine;

namespace Game.Core;

/// <summary>Gives settings by their type: a feature its remote settings, which are fields of one root, and the base the player's own.</summary>
public static class Settings
{
    private static readonly PerHost<Registry> _registry = new(static () => new Registry());

    public static T Get<T>()
        where T : class =>
        (T)_registry.Value.Get(typeof(T));

    /// <param name="root">Called on first use, so that a broken table is reported where its values are needed.</param>
    public static void RegisterRoot(Func<object> root) => _registry.Value.Root = root;

    /// <param name="find">Called every time, because a loaded game replaces the saved settings.</param>
    public static void Register<T>(Func<T> find)
        where T : class =>
        _registry.Value.Sources[typeof(T)] = find;

    private sealed class Registry
    {
        private readonly Dictionary<Type, object> _fields = [];

        public Func<object>? Root { get; set; }

        public Dictionary<Type, Func<object>> Sources { get; } = [];

        public object Get(Type type)
        {
            if (Sources.TryGetValue(type, out var find))
            {
                return find();
            }

            if (!_fields.TryGetValue(type, out object? settings))
            {
                settings = _fields[type] = FindField(type);
            }

            return settings;
        }

        /// <summary>A method of its own, because its closure would be garbage on every call.</summary>
        private object FindField(Type type)
        {
            object root = Root?.Invoke() ?? throw new InvalidOperationException("The settings are not registered yet.");
            return root.GetType().GetFields().FirstOrDefault(field => field.FieldType == type)?.GetValue(root) ??
                throw new InvalidOperationException($"{root.GetType().Name} has no {type.Name}.");
        }
    }
}
