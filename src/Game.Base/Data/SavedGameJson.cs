using System.Collections;
using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Game.Data;

/// <summary>
/// JSON serialization of the saved game. Existing saves on devices and servers fix the format:
/// public fields, then readable properties, by exact name and without whitespace.
/// </summary>
public static class SavedGameJson
{
    private static readonly JsonSerializerSettings _settings = new()
    {
        ContractResolver = new NullSafeContractResolver(),
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        CheckAdditionalContent = true,
        DateParseHandling = DateParseHandling.None, // strings that look like dates must stay strings
        Culture = CultureInfo.InvariantCulture,
        Converters = { new SavedDateConverter(), new SavedDictionaryConverter() },
    };

    public static string Write(object root) => SavedGameWriter.Write(root);

    /// <summary>Populates an object from JSON. Members missing from the JSON keep their values.</summary>
    /// <exception cref="JsonException">The JSON is malformed; members before the error are already set.</exception>
    public static void Populate(object root, string text) => WrapExceptions(() =>
    {
        JsonConvert.PopulateObject(text, root, _settings);
        return root;
    });

    /// <summary>Deserializes a server response with the same settings. Returns null for JSON null.</summary>
    /// <exception cref="JsonException">The JSON is malformed.</exception>
    public static T? Read<T>(string text)
        where T : class =>
        WrapExceptions(() => JsonConvert.DeserializeObject<T>(text, _settings));

    /// <summary>Converts a single token using the saved game's settings.</summary>
    internal static object? Read(JToken? value, Type type) => value?.ToObject(type, JsonSerializer.Create(_settings));

    /// <summary>Converts values as <see cref="Read(JToken, Type)"/> does. Reading text is stricter: it refuses "3.0" for an int.</summary>
    internal static void Populate(object root, JObject document) => JsonSerializer.Create(_settings).Populate(document.CreateReader(), root);

    private static T WrapExceptions<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception exception) when (exception is not JsonException)
        {
            throw new JsonSerializationException(exception.Message, exception); // corrupt input can cause any exception type
        }
    }

    /// <summary>Ignores JSON nulls for non-nullable fields and removes nulls from lists.</summary>
    private sealed class NullSafeContractResolver : DefaultContractResolver
    {
        private readonly NullabilityInfoContext _nullability = new();

        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            lock (_nullability) // NullabilityInfoContext is not thread-safe
            {
                if (member is FieldInfo { FieldType.IsValueType: false } field &&
                    _nullability.Create(field).ReadState == NullabilityState.NotNull)
                {
                    property.NullValueHandling = NullValueHandling.Ignore;
                }
            }

            return property;
        }

        protected override JsonArrayContract CreateArrayContract(Type objectType)
        {
            var contract = base.CreateArrayContract(objectType);
            contract.OnDeserializedCallbacks.Add((list, _) => RemoveNulls((IList)list));
            return contract;
        }

        private static void RemoveNulls(IList list)
        {
            for (int i = list.Count - 1; i >= 0; i--)
            {
                if (list[i] == null)
                {
                    list.RemoveAt(i);
                }
            }
        }
    }
}
