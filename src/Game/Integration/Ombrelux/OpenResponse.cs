namespace Game;

/// <summary>What the publisher's service answers when the game starts.</summary>
public sealed class OpenResponse
{
    public string? user_id;
    public string? remote_config_json;
    public string? user_country;

    /// <summary>The player has to agree to <see cref="consent_text"/> before he plays.</summary>
    public bool consent_required;
    public string? consent_text;
    public string? hash;
    public InternalConfig? internal_config;
    public ComplianceConfig? compliance;
    public List<KeyAndValue>? mirror_data;

    public bool IsStorageRemoteEnabled => internal_config?.storage_remote_enabled ?? false;
}

/// <summary>Switches of the service.</summary>
public sealed class InternalConfig
{
    public bool storage_remote_enabled;

    /// <summary>The game waits for a network before it starts.</summary>
    public bool reachability_check_enabled;
    public bool support_enabled;
    public bool dynamic_events_enabled;

    /// <summary>What failed is sent again in one piece: a list of records.</summary>
    public bool batch_events_enabled;
}

public sealed class ComplianceConfig
{
    /// <summary>This player may not play.</summary>
    public bool blocked;
}

public sealed class KeyAndValue
{
    public string key = "";
    public string value = "";
}
