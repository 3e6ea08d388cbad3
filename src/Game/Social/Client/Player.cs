namespace OmbreluxSocial;

/// <summary>The fields that a player record and a board entry share.</summary>
public abstract class PlayerIdentity
{
    public string? playerName;
    public string? country;

    /// <summary>Empty until the service has answered once.</summary>
    public string? socialId;
    public string? profilePicture;
    public int status;
    public int badge;
    public int serverId;

    public void FillBaseData(PlayerIdentity source)
    {
        playerName = source.playerName;
        country = source.country;
        socialId = source.socialId;
        profilePicture = source.profilePicture ?? "";
        status = source.status;
        badge = source.badge;
        serverId = source.serverId;
    }
}

/// <summary>The service's record of a player.</summary>
public sealed class Player : PlayerIdentity
{
    /// <summary>Free-form text that belongs to the game.</summary>
    public string? content;

    public Player Clone()
    {
        var copy = new Player { content = content };
        copy.FillBaseData(this);
        return copy;
    }
}

internal sealed class PlayerUpdateRequest(Player player) : SocialBaseData
{
    public string? playerName = player.playerName;
    public string? profilePicture = player.profilePicture;
    public string? content = player.content;
    public int status = player.status;
    public int badge = player.badge;
}
