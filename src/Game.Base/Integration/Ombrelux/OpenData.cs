namespace Game.Integration;

/// <summary>Payload of the first request after launch.</summary>
public sealed class OpenData : SessionRecord
{
    public bool is_old_user;
    public bool gdpr_supported;

    /// <summary>Hash of the cached response; the server replies 204 if nothing has changed.</summary>
    public string hash = "";

    /// <summary>The player's advertising consent string.</summary>
    public string tc_string = "";
}
