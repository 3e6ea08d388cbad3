using System.Text.Json;
using Engine;

namespace Game.Data;

/// <summary>A config whose data can be replaced entirely by a JSON remote value.</summary>
public abstract class BaseRemoteSO<T>
    where T : class, new()
{
    /// <summary>Sentinel remote value meaning "no override".</summary>
    public const string DefaultValue = "default";

    /// <summary>The remote config key.</summary>
    public string key = "";
    public T data = new();

    /// <summary>Called once at boot. Malformed JSON is logged and the table's data is kept.</summary>
    public virtual void Init()
    {
        RemoteConfig.NoteBuiltIn(key, data);
        string remoteData = RemoteConfig.Get(key, DefaultValue);
        if (remoteData == DefaultValue)
        {
            return;
        }

        try
        {
            InjectRemoteData(remoteData);
        }
        catch (JsonException exception)
        {
            Log.Write($"The remote value {key} is corrupt and was ignored: {exception.Message}");
        }
    }

    /// <summary>
    /// Fields missing from the JSON get their class defaults, not the built-in values; a feature's switch is then off.
    /// An impossible value (see <see cref="ValidRangeAttribute"/>) is logged and the table's value stays.
    /// </summary>
    /// <exception cref="JsonException">The JSON is malformed, or <see cref="FindProblem"/> rejects the record.</exception>
    public virtual void InjectRemoteData(string remoteData)
    {
        var record = FlatJson.Read<T>(remoteData);
        ValueRepair.RepairRemote(record, data, new RepairLog($"the remote value {key}"));
        data = FindProblem(record) is { } problem ? throw new JsonException(problem) : record;
    }

    /// <summary>Checks rules between fields. Returns the reason to reject the whole record, or null to accept it.</summary>
    protected virtual string? FindProblem(T record) => null;
}
