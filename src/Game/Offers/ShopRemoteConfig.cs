/*
 * Holds the shop version, which Init reads from RemoteConfig with the current value as default.
 */
using Game.Data;

namespace Game.Offers;

/// <summary>Selects the shop layout.</summary>
public sealed class ShopRemoteConfig
{
    public int ShopVersion = 1;

    public void Init() => ShopVersion = RemoteConfig.GetInt("shop_version", ShopVersion);
}
