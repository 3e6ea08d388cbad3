using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Offers;

/// <summary>Sells champion tokens for diamonds.</summary>
public static class DiamondExchange
{
    /// <returns>False if the currency isn't for sale.</returns>
    public static bool TryGetPrice(CurrencyType currency, float amount, out float price)
    {
        var champions = Settings.Get<ChampionsRemoteConfig>().data;
        price = amount * currency switch
        {
            CurrencyType.ChampionUpgradeToken => champions.UpgradeTokenDiamondExchangeRate,
            CurrencyType.ChampionUnlockToken => champions.UnlockTokenDiamondExchangeRate,
            _ => 0,
        };
        return price > 0;
    }

    public static bool TryBuy(CurrencyType currency, float amount)
    {
        if (!TryGetPrice(currency, amount, out float price) || !CurrencyType.Diamond.CanPay(price))
        {
            return false;
        }

        RewardGranter.Grant(
            new CurrencyOperationData(currency, amount, GameMode.Any, CurrencyActionSource.None),
            claim: () => CurrencyType.Diamond.Pay(price, GameMode.Any));
        OmbreluxLogger.Current.DiamondSpent($"exchanged_currency_{currency}", (int)MathF.Round(price));
        return true;
    }
}
