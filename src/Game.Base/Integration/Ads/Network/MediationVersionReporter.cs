/*
 * Reads a JSON table of ad networks and sets each one's Android adapter version as a custom key on
 * crash reports. ReportVersionsToCrashReports finds the file, and Read turns its text into a
 * dictionary. A missing file or malformed JSON is only logged.
 */
using System.Text.Json;
using Engine;

namespace Game.Integration;

/// <summary>Attaches the ad network adapter versions to crash reports.</summary>
public static class MediationVersionReporter
{
    private const string Tag = nameof(MediationVersionReporter);

    /// <summary>
    /// Networks and Android are fields, which the serializer skips by default; without this option
    /// they would keep their empty initial values.
    /// </summary>
    private static readonly JsonSerializerOptions _options = new() { IncludeFields = true };

    private static string FilePath => Path.Combine(Host.Current.Options.ContentFolder, "tables", "mediation_network_versions.json");

    public static void ReportVersionsToCrashReports()
    {
        try
        {
            if (!File.Exists(FilePath))
            {
                OmbreluxLog.Log(Tag, "Mediation network versions file not found");
                return;
            }

            // A network named "Alpha" with version "1.2" sets
            // mediation_network_alpha_android_adapter to 1.2.
            foreach (var (network, versions) in Read(File.ReadAllText(FilePath)))
            {
                OmbreluxLog.LogCustomKey($"mediation_network_{network.ToLowerInvariant()}_android_adapter", versions.Android);
            }
        }
        catch (Exception exception) // a reporting failure must not disable ads
        {
            OmbreluxLog.LogError(Tag, "Failed to report mediation versions to the crash reporter: " + exception.Message);
        }
    }

    private static Dictionary<string, AdapterVersions> Read(string text)
    {
        try
        {
            // The JSON text null, or a null Networks value, gives an empty dictionary.
            return JsonSerializer.Deserialize<NetworkVersions>(text, _options)?.Networks ?? [];
        }
        catch (JsonException)
        {
            OmbreluxLog.Log(Tag, "Failed to parse mediation network versions data");
            return [];
        }
    }

    private sealed class NetworkVersions
    {
        public Dictionary<string, AdapterVersions> Networks = [];
    }

    private sealed class AdapterVersions
    {
        public string Android = "";
        public string Ios = "";
    }
}
