using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Progression;

internal static class DiamondPayment
{
    /// <summary>Takes the diamonds and reports the spending. Returns false, and takes nothing, if they are missing.</summary>
    public static bool TryPay(int price, string source)
    {
        if (!CurrencyType.Diamond.CanPay(price))
        {
            return false;
        }

        CurrencyType.Diamond.Pay(price, GameMode.Any);
        OmbreluxLogger.Current.DiamondSpent(source, price);
        return true;
    }
}
