using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Levels;

/// <summary>Multiplies a run's earnings. <see cref="LevelSuccessMultiplier.Offer"/> fills it in.</summary>
public sealed class RwMultiplyCurrencyCommandConfig : RwAdCommandConfig
{
    public float multiplier = 1;

    public CurrencyType CurrencyType { get; private set; }

    public float Money { get; private set; }

    /// <param name="money">What the run has paid already.</param>
    public void SetDynamicFields(CurrencyType currencyType, float money) => (CurrencyType, Money) = (currencyType, money);

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        if (CurrencyType is CurrencyType.Coin or CurrencyType.Diamond)
        {
            float amount = Money * (multiplier - 1);
            return new RWMultiplyCommand(CurrencyType, amount, Money * multiplier, sourceRect);
        }

        Log.Write($"Rw Multiply Currency Command Config doesn't support {CurrencyType}!");
        return new RWMultiplyCommand(CurrencyType.Coin, 0, 0, sourceRect);
    }

    private sealed class RWMultiplyCommand(CurrencyType currencyType, float amount, float product, Element? sourceRect) : IRwCommand
    {
        public RwAdType RwAdType => RwAdType.LevelEndMultiplier;

        public RewardType RewardType => currencyType.AsRewardType();

        public float Amount => amount;

        public RwCommandResponse Execute()
        {
            currencyType.Credit(amount, GameMode.Any, CurrencyActionSource.Rw);
            var position = sourceRect.IsAlive() ? sourceRect.WorldPosition : new Vector3(Screen.Size / 2, 0);
            CurrencyManager.Instance.ShowCollected(new(currencyType, amount, position, CurrencyParticleType.UIPosition));
            VaskLogger.Log($"Multiply command worked: {product}{(currencyType == CurrencyType.Diamond ? " diamond" : "")}", LogCategoryType.Ads);
            return new(RwAdType, RewardType, amount);
        }
    }
}
