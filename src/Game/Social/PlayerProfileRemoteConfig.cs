using Game.Data;

namespace Game.Social;

public sealed class PlayerProfileRemoteConfig : BaseRemoteSO<PlayerProfileRemoteData>
{
    public PlayerProfileRemoteConfig() => (key, data.IsActive) = ("player_profile_config", true);
}

public sealed class PlayerProfileRemoteData
{
    public bool IsActive;
}
