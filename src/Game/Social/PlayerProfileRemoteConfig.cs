using Game.Data;

namespace Game.Social;

public sealed class PlayerProfileRemoteConfig : BaseRemoteSO<PlayerProfileRemoteData>
{
    public PlayerProfileRemoteConfig() => key = "player_profile_config";
}

public sealed class PlayerProfileRemoteData
{
    public bool IsActive = true;
}
