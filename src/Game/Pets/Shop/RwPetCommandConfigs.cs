using Engine;
using Game.Data;
using Game.Integration;

namespace Game.Pets;

/// <summary>Grants a pet currency, multiplied while the pet monthly card is active.</summary>
public abstract class RwPetCommandConfig(CurrencyType currencyType, int amount) : RwAdCommandConfig
{
    public int Amount = amount;

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        float amount = Amount * Multiplier;
        return new RwCurrencyCommand(currencyType, amount, paid: () => PetShopUtils.TrySendEggClaimedEvent(currencyType, (int)amount, "RW", 0));
    }

    private static float Multiplier =>
        PetsPersistentData.Current.IsPetMonthlyCardActive ? PetsManager.Instance.ShopConfig.MonthlyCardPetsRwRewardMultiplier : 1;
}

public sealed class RwPetBuildTokenCommandConfig() : RwPetCommandConfig(CurrencyType.PetBuildToken, 10);

public sealed class RwPetEggCommandConfig() : RwPetCommandConfig(CurrencyType.PetEgg, 1);

public sealed class RWPetFoodCommandConfig() : RwPetCommandConfig(CurrencyType.PetFood, 1);
