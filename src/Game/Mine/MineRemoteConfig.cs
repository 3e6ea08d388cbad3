namespace Game;

public sealed class MineRemoteConfig : BaseRemoteSO<MineRemoteData>
{
    public MineRemoteConfig() => key = "mine_config";
}

public sealed class MineRemoteData
{
    public bool IsActive = true;
}
