/*
 * Lets the serializer fill fields of asset and table types from names. The factory picks a
 * converter per type: assets are loaded synchronously by name, and tables are either fetched by
 * name or built inline, field by field. Names are resolved through TableReader.Current, so this
 * works only while a TableReader is parsing on the same thread. Writing is unsupported.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Resolves assets and other tables that a table file references by name.</summary>
internal sealed class ReferenceConverterFactory : JsonConverterFactory
{
    private static readonly Type[] _assetTypes = [typeof(Model), typeof(Sprite), typeof(Sound), typeof(Effect)];

    public static bool IsAsset(Type type) => _assetTypes.Contains(type);

    /// <summary>
    /// A subclass of a table class needs the attribute itself, since inherited ones are not
    /// counted.
    /// </summary>
    public override bool CanConvert(Type type) => IsAsset(type) || type.IsDefined(typeof(TableAttribute), inherit: false);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance((IsAsset(type) ? typeof(AssetConverter<>) : typeof(TableConverter<>)).MakeGenericType(type))!;

    private sealed class AssetConverter<T> : JsonConverter<T>
        where T : class
    {
        /// <summary>
        /// Yields null if the reader has no asset store, so a warm-up reads no asset files.
        /// </summary>
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            TableReader.Current.Asset<T>(reader.GetString() ?? "");

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    /// <summary>Accepts a string (the name of another table file) or an inline object.</summary>
    private sealed class TableConverter<T> : JsonConverter<T>
        where T : class, new()
    {
        private readonly Dictionary<string, FieldInfo> _fields =
            typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public).ToDictionary(field => field.Name);

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.String)
            {
                // The instance comes from the reader's cache and is shared with other references
                // to this file.
                return (T)TableReader.Current.Get(type, reader.GetString()!);
            }

            if (reader.TokenType != JsonTokenType.StartObject)
            {
                throw new JsonException($"expected a {type.Name} object or the name of a table");
            }

            var table = new T();
            // Ends on the object's closing brace, where the serializer expects a converter to
            // leave the reader.
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                string name = reader.GetString()!;
                if (!_fields.TryGetValue(name, out var field))
                {
                    throw new JsonException($"{type.Name} has no field '{name}'");
                }

                // Moves from the name to the value, where Deserialize has to start; it stops on
                // the value's last token.
                reader.Read();
                // For a bad third item in Drops the inner path is $[2], so the message begins with
                // "Drops[2]: ".
                try
                {
                    field.SetValue(table, JsonSerializer.Deserialize(ref reader, field.FieldType, options));
                }
                catch (JsonException exception)
                {
                    // A nested Deserialize call restarts the JSON path, which would lose the field's name.
                    throw new JsonException($"{name}{exception.Path?.TrimStart('$')}: {exception.Message}", exception);
                }
            }

            return table;
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
