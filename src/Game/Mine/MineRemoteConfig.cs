namespace Game;

/// <summary>Tunes the mine from afar.</summary>
public sealed class MineRemoteConfig : BaseRemoteSO<MineRemoteData>
{
    public MineRemoteConfig() => key = "mine_config";
}

public sealed class MineRemoteData
{
    public bool IsActive = true;
}
