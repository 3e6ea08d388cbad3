namespace Game;

/// <summary>The first request of a start.</summary>
public sealed class OpenData : BaseData
{
    public bool is_old_user;
    public bool gdpr_supported;

    /// <summary>Of the last answer: if nothing has changed, none is sent again.</summary>
    public string hash = "";

    /// <summary>What the player allowed, in the form of the advertisers.</summary>
    public string tc_string = "";
}
