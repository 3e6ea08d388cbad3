namespace Game.Core;

/// <summary>Gives a feature its own remote settings by their type. They are fields of one root, which the composition root registers.</summary>
public static class Settings
{
    private static readonly PerHost<Registry> _registry = new(static () => new Registry());

    /// <summary>Returns the field of this type, or the root itself if it implements T.</summary>
    public static T Get<T>()
        where T : class =>
        (T)_registry.Value.Find(typeof(T));

    /// <param name="root">Called on first use, so that a broken table is reported where its values are needed.</param>
    public static void Register(Func<object> root) => _registry.Value.Root = root;

    private sealed class Registry
    {
        private readonly Dictionary<Type, object> _found = [];

        public Func<object>? Root { get; set; }

        public object Find(Type type)
        {
            if (!_found.TryGetValue(type, out object? settings))
            {
                object root = Root?.Invoke() ?? throw new InvalidOperationException("The settings are not registered yet.");
                settings = type.IsInstanceOfType(root) ? root : root.GetType().GetFields().FirstOrDefault(field => field.FieldType == type)?.GetValue(root);
                _found[type] = settings ?? throw new InvalidOperationException($"{root.GetType().Name} has no {type.Name}.");
            }

            return settings;
        }
    }
}
