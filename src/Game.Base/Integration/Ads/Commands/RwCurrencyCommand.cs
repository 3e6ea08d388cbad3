using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>Grants a currency without applying income multipliers.</summary>
/// <param name="paid">Called after the grant.</param>
public sealed class RwCurrencyCommand(CurrencyType currencyType, float amount, Action? paid = null) : IRwCommand
{
    public RwAdType RwAdType => RwAdType.Reward;

    public RewardType RewardType => currencyType.AsRewardType();

    public float Amount => amount;

    public RwCommandResponse Execute()
    {
        currencyType.Credit(amount, GameMode.Any, CurrencyActionSource.Rw);
        paid?.Invoke();
        return new(RwAdType, RewardType, amount);
    }
}
