using System.Globalization;
using System.Numerics;
using System.Text.Json.Serialization;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Levels;

/// <summary>Multiplies a run's earnings. Call <see cref="SetDynamicFields"/> before each video.</summary>
public sealed class RwMultiplyCurrencyCommandConfig : RwAdCommandConfig
{
    [JsonInclude]
    public float multiplier = 1;

    [JsonIgnore]
    public CurrencyType CurrencyType { get; private set; }

    [JsonIgnore]
    public float Money { get; private set; }

    /// <summary>True to grant the full product; false if the base amount was already paid and must be subtracted.</summary>
    [JsonIgnore]
    public bool ApplySelfMultiplier { get; private set; }

    public void SetDynamicFields(CurrencyType currencyType, float money, bool applySelfMultiplier) =>
        (CurrencyType, Money, ApplySelfMultiplier) = (currencyType, money, applySelfMultiplier);

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        if (CurrencyType is CurrencyType.Coin or CurrencyType.Diamond)
        {
            return new RWMultiplyCommand(CurrencyType, Money, multiplier, ApplySelfMultiplier, sourceRect);
        }

        Log.Write($"Rw Multiply Currency Command Config doesn't support {CurrencyType}!");
        return new RWMultiplyCommand(CurrencyType.Coin, 0, 1, false, sourceRect);
    }

    private sealed class RWMultiplyCommand(CurrencyType currencyType, float money, float multiplier, bool applySelfMultiplier, Element? sourceRect) : IRwCommand
    {
        public RwAdType RwAdType => RwAdType.LevelEndMultiplier;

        public RewardType RewardType => currencyType.AsRewardType();

        public float Amount => applySelfMultiplier ? money * multiplier : money * (multiplier - 1);

        public RwCommandResponse Execute()
        {
            RwCurrencyCommand.Pay(currencyType, Amount);
            var position = sourceRect.IsAlive() ? sourceRect.WorldPosition : new Vector3(Screen.Size / 2, 0);
            CurrencyManager.Instance.ShowCollected(new(currencyType, Amount, position, CurrencyParticleType.UIPosition));
            string product = (money * multiplier).ToString(CultureInfo.InvariantCulture);
            VaskLogger.Log($"Multiply command worked: {product}{(currencyType == CurrencyType.Diamond ? " diamond" : "")}", LogCategoryType.Ads);
            return new(RwAdType, RewardType, Amount);
        }
    }
}
