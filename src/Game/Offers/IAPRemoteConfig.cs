namespace Game;

/// <summary>What the three packs of diamonds hold.</summary>
public sealed class IAPRemoteConfig
{
    public int DiamondPack1Amount = 500, DiamondPack2Amount = 1500, DiamondPack3Amount = 4000;

    public void Init()
    {
        DiamondPack1Amount = RemoteConfig.GetInt("diamond_pack_1_amount", DiamondPack1Amount);
        DiamondPack2Amount = RemoteConfig.GetInt("diamond_pack_2_amount", DiamondPack2Amount);
        DiamondPack3Amount = RemoteConfig.GetInt("diamond_pack_3_amount", DiamondPack3Amount);
    }
}
