/*
 * Holds the diamond amounts of three packs, starting from built-in defaults that Init replaces
 * with remote values.
 */
using Game.Data;

namespace Game.Offers;

/// <summary>Diamond amounts of the three diamond packs.</summary>
public sealed class IAPRemoteConfig
{
    public int diamondPack1Amount = 1000, diamondPack2Amount = 3300, diamondPack3Amount = 10000;

    public void Init()
    {
        // The field is its own fallback, so 1000 stands unless a remote value exists.
        diamondPack1Amount = RemoteConfig.GetInt("diamond_pack_1_amount", diamondPack1Amount);
        diamondPack2Amount = RemoteConfig.GetInt("diamond_pack_2_amount", diamondPack2Amount);
        diamondPack3Amount = RemoteConfig.GetInt("diamond_pack_3_amount", diamondPack3Amount);
    }
}
