using Game.Data;

namespace Game.Mine;

public sealed class MineRemoteConfig : BaseRemoteSO<MineRemoteData>
{
    public MineRemoteConfig() => key = "mine_config";
}

public sealed class MineRemoteData
{
    public bool IsActive = true;
}
