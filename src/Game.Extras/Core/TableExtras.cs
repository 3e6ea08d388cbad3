using System.Globalization;
using Game.Core;
using Game.Data;

namespace Game.Extras;

/// <summary>More of <see cref="RemoteConfig"/>, <see cref="BaseRemoteSO{T}"/> and <see cref="AssetDictionary{T1, T2}"/>.</summary>
public static class TableExtras
{
    extension(RemoteConfig)
    {
        public static long GetLong(string key, long def) =>
            long.TryParse(RemoteConfig.Variables.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out long value) ? value : def;

        public static double GetDouble(string key, double def) =>
            double.TryParse(RemoteConfig.Variables.GetValueOrDefault(key), NumberStyles.Any, CultureInfo.InvariantCulture, out double value)
            && double.IsFinite(value) ? value : def;
    }

    extension<T>(BaseRemoteSO<T> config)
        where T : class, new()
    {
        /// <summary>Serializes the data as a starting point for a remote value.</summary>
        public string GenerateJSON() => FlatJson.Write(config.data);

        public void CopyJson() => config.GenerateJSON().CopyToClipboard();
    }

    /// <summary>Does nothing if the key already exists.</summary>
    public static void TryAdd<T1, T2>(this AssetDictionary<T1, T2> table, T1 key, T2 value)
        where T1 : notnull =>
        table.Dictionary.TryAdd(key, value);
}
