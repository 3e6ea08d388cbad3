namespace Game;

/// <summary>Which layout the shop has.</summary>
public sealed class ShopRemoteConfig
{
    public int ShopVersion = 1;

    public void Init() => ShopVersion = RemoteConfig.GetInt("shop_version", ShopVersion);
}
