using Game.Data;

namespace Game.Modes;

public sealed class TowerRemoteConfig : BaseRemoteSO<TowerRemoteData>
{
    public TowerRemoteConfig() => key = "tower_config";
}

public sealed class TowerRemoteData
{
    public bool IsActive = true;
}
