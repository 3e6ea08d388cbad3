using System.Text.Json;
using Engine;

namespace Game;

/// <summary>A table whose record a remote value may replace as a whole.</summary>
public abstract class BaseRemoteSO<T>
    where T : class, new()
{
    /// <summary>The remote text that means that there is no record.</summary>
    public const string DefaultValue = "default";

    /// <summary>The remote value's key.</summary>
    public string key = "";
    public T data = new();

    /// <summary>Called once while the game starts. A record that can't be read leaves the table's own.</summary>
    public virtual void Init()
    {
        string remoteData = RemoteConfig.Get(key, DefaultValue);
        if (remoteData == DefaultValue)
        {
            return;
        }

        try
        {
            InjectRemoteData(remoteData);
        }
        catch (JsonException problem)
        {
            Log.Write($"The remote value {key} is damaged and not used: {problem.Message}");
        }
    }

    /// <summary>What the text lacks gets the record class's own value, not the table's.</summary>
    public virtual void InjectRemoteData(string remoteData) => data = FlatJson.Read<T>(remoteData);

    /// <summary>The record as text, to write a remote value from.</summary>
    public virtual string GenerateJSON() => FlatJson.Write(data);

    public void CopyJson() => GenerateJSON().CopyToClipboard();
}
