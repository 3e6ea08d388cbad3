using System.Collections;
using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Game;

/// <summary>
/// The saved game as text. Documents on devices and servers have this form, so it can't change:
/// public fields, then readable properties, under their own names and without blanks.
/// </summary>
public static class SavedGameJson
{
    private static readonly JsonSerializerSettings _settings = new()
    {
        ContractResolver = new Contracts(),
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        CheckAdditionalContent = true,
        DateParseHandling = DateParseHandling.None, // a name that reads like a date stays a name
        Culture = CultureInfo.InvariantCulture,
        Converters = { new SavedDateConverter(), new SavedMapConverter() },
    };

    public static string Write(object root) => SavedGameWriter.Write(root);

    /// <summary>Fill an object from a document. What the document lacks keeps its value.</summary>
    /// <exception cref="JsonException">Something can't be read; what stands before it is filled in.</exception>
    public static void Fill(object root, string text) => Guard(() =>
    {
        JsonConvert.PopulateObject(text, root, _settings);
        return root;
    });

    /// <summary>A record from a server, read with the same care. Null if the text says so.</summary>
    /// <exception cref="JsonException">It can't be read.</exception>
    public static T? Read<T>(string text)
        where T : class =>
        Guard(() => JsonConvert.DeserializeObject<T>(text, _settings));

    /// <summary>A single value as the saved game holds it.</summary>
    internal static object? Read(JToken? value, Type type) => value?.ToObject(type, JsonSerializer.Create(_settings));

    private static T Guard<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception problem) when (problem is not JsonException)
        {
            throw new JsonSerializationException(problem.Message, problem); // nobody can list what a damaged text leads to
        }
    }

    /// <summary>Null never takes the place of something that the game relies on.</summary>
    private sealed class Contracts : DefaultContractResolver
    {
        private readonly NullabilityInfoContext _nullability = new();

        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            lock (_nullability) // it serves one thread at a time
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
