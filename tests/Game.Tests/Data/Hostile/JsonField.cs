/*
 * Lists the JSON paths of a type's values by reflection and puts hostile values at those paths.
 * FindAll sees types only, so it writes wildcards for collection entries; Fill has to give empty
 * collections an entry before the data is serialized, or those wildcards match nothing. Create
 * decides which values suit a type, and callers drop the pairs for which it returns null before
 * they use Set.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Data;

/// <summary>A number, text, date or collection in a JSON document, found by reflection. The path has wildcards for collection entries.</summary>
internal sealed record JsonField(string Path, Type Type)
{
    private const int MaxDepth = 8;

    /// <summary>
    /// A string is a sequence of chars too, so it has to be excluded by name.
    /// </summary>
    public bool IsCollection => Type != typeof(string) && Type.IsAssignableTo(typeof(IEnumerable));

    public static IEnumerable<JsonField> FindAll(Type type, string path, int depth = 0)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        var self = new JsonField(path, type);
        // Bools yield no field. The depth limit ends the walk for types that contain themselves.
        if (type == typeof(bool) || depth > MaxDepth)
        {
            return [];
        }

        if (self.IsCollection)
        {
            // The collection comes first, so it can be replaced as a whole, then its entries: a
            // List<int> at "A.b" gives "A.b" and "A.b[*]", a dictionary "A.b" and "A.b.*".
            return FindAll(EntryType(type), path + (type.IsAssignableTo(typeof(IDictionary)) ? ".*" : "[*]"), depth + 1).Prepend(self);
        }

        // The vector members X, Y and Z are looked up in lower case, since JSONPath names are
        // case-sensitive.
        bool isVector = type == typeof(Vector2) || type == typeof(Vector3);
        return IsSingleValue(type) ? [self] : Members(type).SelectMany(member =>
            FindAll(member.Type, $"{path}.{(isVector ? member.Name.ToLowerInvariant() : member.Name)}", depth + 1));
    }

    /// <summary>Gives every empty collection an entry, so that the fields inside the entries appear in the JSON.</summary>
    public static object Fill(object data, int depth = 0)
    {
        // Arrays are skipped because their size is fixed and Add would throw.
        if (data is ICollection { Count: 0 } and not Array && depth < MaxDepth)
        {
            var types = data.GetType().GenericTypeArguments;
            (data as IList)?.Add(Sample(types[0]));
            (data as IDictionary)?.Add(Sample(types[0]), Sample(types[1]));
        }

        // Strings and value types end the recursion; other objects are followed through their
        // public fields only, not their properties.
        var children = data switch
        {
            string or ValueType => [],
            IDictionary map => map.Values.Cast<object?>(),
            IEnumerable list => list.Cast<object?>(),
            _ => data.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).Select(field => field.GetValue(data)),
        };
        children.OfType<object>().ToList().ForEach(child => Fill(child, depth + 1));
        return data;
    }

    /// <returns>Null if the value makes no sense for this field's type.</returns>
    public JToken? Create(HostileValue value) => value switch
    {
        HostileValue.Null => JValue.CreateNull(),
        HostileValue.WrongType => IsCollection ? "word" : new JArray(new JObject()),
        HostileValue.Empty => !IsCollection ? "" : Type.IsAssignableTo(typeof(IDictionary)) ? new JObject() : (JToken)new JArray(),
        _ when IsCollection => null,
        HostileValue.Maximum when Type == typeof(string) => new string('W', 2000),
        HostileValue.Large when Type == typeof(DateTime) => "9000-01-01T00:00:00Z",
        HostileValue.Maximum when Type == typeof(DateTime) => "9999-12-31T23:59:59.9999999Z",
        HostileValue.Minimum when Type == typeof(DateTime) => "0001-01-01T00:00:00Z",
        _ when Type == typeof(string) || Type == typeof(DateTime) => null,
        HostileValue.Zero => 0,
        HostileValue.MinusOne => -1,
        HostileValue.Large => 2_000_000_000,
        HostileValue.Fraction => Type == typeof(int) ? new JValue(0.4) : null,
        HostileValue.NaN => "NaN",
        _ => new JValue((Type.IsEnum ? typeof(int) : Type).GetField(value == HostileValue.Maximum ? "MaxValue" : "MinValue")!.GetValue(null)),
    };

    /// <summary>
    /// ToList ends the search before Replace starts to change the document. Create must not return
    /// null for this value.
    /// </summary>
    public void Set(JObject document, HostileValue value) => document.SelectTokens(Path).ToList().ForEach(token => token.Replace(Create(value)!));

    private static bool IsSingleValue(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(DateTime);

    /// <summary>
    /// The last generic argument is the item of a list and the value of a dictionary.
    /// </summary>
    private static Type EntryType(Type collection) => collection.GetElementType() ?? collection.GenericTypeArguments[^1];

    private static IEnumerable<(string Name, Type Type)> Members(Type type) =>
    [
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public).Select(static field => (field.Name, field.FieldType)),
        .. type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
            .Where(static property => property.CanWrite && property.GetIndexParameters().Length == 0)
            .Select(static property => (property.Name, property.PropertyType)),
    ];

    /// <summary>
    /// An enum gives its second value, or its only one if there is just one; numbers give 1.
    /// </summary>
    private static object Sample(Type type) => type switch
    {
        { IsEnum: true } => Enum.GetValues(type).Cast<object>().Take(2).Last(),
        { IsPrimitive: true } => Convert.ChangeType(1, type),
        { IsArray: true } => Array.CreateInstanceFromArrayType(type, 0),
        _ => type == typeof(string) ? "sample" : Activator.CreateInstance(type)!,
    };
}
