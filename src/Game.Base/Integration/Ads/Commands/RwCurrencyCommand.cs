using Game.Core;
using Game.Data;
using Game.Pets;

namespace Game.Integration;

/// <summary>Grants a currency without applying income multipliers.</summary>
public sealed class RwCurrencyCommand(CurrencyType currencyType, float amount, RwAdType adType) : IRwCommand
{
    public RwAdType RwAdType => adType;

    public RewardType RewardType => currencyType.AsRewardType();

    public float Amount => amount;

    public RwCommandResponse Execute()
    {
        Pay(currencyType, amount);
        PetShopUtils.TrySendEggClaimedEvent(currencyType, (int)amount, "RW", 0);
        return new(adType, RewardType, amount);
    }

    internal static void Pay(CurrencyType currencyType, float amount) =>
        CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(new(currencyType, amount, GameMode.Any, CurrencyActionSource.Rw));
}
