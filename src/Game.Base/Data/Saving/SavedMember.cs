using System.Collections.Concurrent;
using System.Reflection;

namespace Game.Data;

/// <summary>A public field or readable property, as it appears in the saved game's JSON. Properties without a setter are written but not read.</summary>
/// <param name="IsOptional">True to leave the member out while it has its type's default value, <paramref name="Omitted"/>.</param>
internal sealed record SavedMember(
    string Name, Type Type, Func<object, object?> Get, Action<object, object?>? Set, bool IsOptional = false, object? Omitted = null)
{
    private static readonly ConcurrentDictionary<Type, SavedMember[]> _members = [];

    /// <summary>The members of a class in the order in which they are written: fields, then properties.</summary>
    public static SavedMember[] Of(Type type) => _members.GetOrAdd(type, static type =>
    [
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public).Select(Create),
        .. type.GetProperties(BindingFlags.Instance | BindingFlags.Public).Where(static property => property.CanRead).Select(Create),
    ]);

    public static SavedMember? Find(Type type, string name) => Array.Find(Of(type), member => member.Name == name);

    private static SavedMember Create(FieldInfo field)
    {
        bool isOptional = field.IsDefined(typeof(OmitDefaultAttribute));
        object? omitted = isOptional && field.FieldType.IsValueType ? Activator.CreateInstance(field.FieldType) : null;
        return new(field.Name, field.FieldType, field.GetValue, field.SetValue, isOptional, omitted);
    }

    private static SavedMember Create(PropertyInfo property) =>
        new(property.Name, property.PropertyType, property.GetValue, property.SetMethod is { IsPublic: true } ? property.SetValue : null);
}
