using Game.Data;

namespace Game.Modes;

public sealed class TowerRemoteConfig : BaseRemoteSO<TowerRemoteData>
{
    public TowerRemoteConfig() => (key, data.IsActive) = ("tower_config", true);
}

public sealed class TowerRemoteData
{
    public bool IsActive;
}
