using Engine;
using Game.Integration;
using Newtonsoft.Json;

namespace OmbreluxSocial;

/// <summary>Keeps records as JSON in the preference store.</summary>
internal static class SocialDataStore
{
    public static void Save(string key, object data) => Preferences.Set(key, JsonConvert.SerializeObject(data));

    /// <returns>Null if nothing readable is stored.</returns>
    public static T? Load<T>(string key)
        where T : class
    {
        if (!SocialTransport.TryRead(Preferences.Get(key, ""), out T? record, out string error))
        {
            OmbreluxLog.LogError("TournamentDataStoreInternalJson", error);
        }

        return record;
    }
}
