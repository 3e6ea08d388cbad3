namespace Game.Integration;

/// <summary>The server's response to the open request.</summary>
public sealed class OpenResponse
{
    public string? user_id;
    public string? remote_config_json;
    public string? user_country;

    /// <summary>The player must accept <see cref="consent_text"/> before playing.</summary>
    public bool consent_required;
    public string? consent_text;
    public string? hash;
    public InternalConfig? internal_config;
    public ComplianceConfig? compliance;
    public List<KeyAndValue>? mirror_data;

    public bool IsStorageRemoteEnabled => internal_config?.storage_remote_enabled ?? false;
}

/// <summary>Server-side feature flags.</summary>
public sealed class InternalConfig
{
    public bool storage_remote_enabled;

    /// <summary>Startup waits for a network connection.</summary>
    public bool reachability_check_enabled;
    public bool support_enabled;
    public bool dynamic_events_enabled;

    /// <summary>Failed requests are resent together as one JSON array.</summary>
    public bool batch_events_enabled;
}

public sealed class ComplianceConfig
{
    /// <summary>True if the account is blocked from playing.</summary>
    public bool blocked;
}

public sealed class KeyAndValue
{
    public string key = "";
    public string value = "";
}
