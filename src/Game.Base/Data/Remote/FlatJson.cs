using System.Numerics;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>The JSON format of remote values and level files: public fields by exact name, enums as numbers, no properties.</summary>
public static class FlatJson
{
    private static readonly JsonSerializerOptions _options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        Converters = { new VectorConverter<Vector2>(), new VectorConverter<Vector3>() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RemoveProperties, AddSubclasses } },
    };

    /// <exception cref="JsonException">The text is not valid JSON for T.</exception>
    public static T Read<T>(string text)
        where T : class =>
        JsonSerializer.Deserialize<T>(text, _options) ?? throw new JsonException("the JSON value is null");

    /// <summary>Prepares the serializer for a class.</summary>
    public static void WarmUp(Type type) => JsonSerializer.Deserialize("{}", type, _options);

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, _options);

    /// <summary>A class with <see cref="JsonPolymorphicAttribute"/> can be any of its subclasses, named by <c>$type</c>.</summary>
    private static void AddSubclasses(JsonTypeInfo type)
    {
        if (type.PolymorphismOptions is not { } options)
        {
            return;
        }

        foreach (var candidate in ReflectionUtils.GameTypes)
        {
            if (!candidate.IsAbstract && candidate.IsAssignableTo(type.Type))
            {
                options.DerivedTypes.Add(new JsonDerivedType(candidate, candidate.Name));
            }
        }
    }

    private static void RemoveProperties(JsonTypeInfo type)
    {
        for (int i = type.Properties.Count - 1; i >= 0; i--)
        {
            if (type.Properties[i].AttributeProvider is PropertyInfo)
            {
                type.Properties.RemoveAt(i);
            }
        }
    }
}
