using Game.Data;

namespace Game.Champions;

public sealed class ChampionsRemoteConfig : BaseRemoteSO<ChampionsRemoteData>
{
    public ChampionsRemoteConfig() => key = "champions_config";
}

public sealed class ChampionsRemoteData
{
    public bool IsActive = true;

    /// <summary>Diamonds per missing token.</summary>
    public float UnlockTokenDiamondExchangeRate = 10, UpgradeTokenDiamondExchangeRate = 5;
}
