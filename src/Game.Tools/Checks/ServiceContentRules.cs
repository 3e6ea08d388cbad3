using Engine;

namespace Game.Tools;

/// <summary>Checks the tables that the service layer parses itself, by loading them into classes of the same shape.</summary>
internal sealed class ServiceContentRules : IContentRules
{
    public IEnumerable<string> Check()
    {
        var remote = Tables.Get<RemoteDefaults>("remote_config").data;
        if (remote.keys.Count != remote.values.Count)
        {
            yield return "tables/remote_config.json: data.keys and data.values differ in length.";
        }

        Tables.Get<MediationVersions>("mediation_network_versions");
    }

    private sealed class RemoteDefaults
    {
        public string tag = null!;
        public RemoteValues data = null!;
    }

    private sealed class RemoteValues
    {
        public List<string> keys = null!;
        public List<string> values = null!;
    }

    private sealed class MediationVersions
    {
        public Dictionary<string, AdapterVersions> Networks = null!;
    }

    private sealed class AdapterVersions
    {
        public string Android = "";
        public string Ios = "";
    }
}
