/*
 * Describes one research step by its resulting bonus, duration and costs.
 */
using Game.Data;

namespace Game.Progression;

public sealed class TalentLevelConfig
{
    /// <summary>The talent's whole bonus once this level is reached.</summary>
    public float EffectValue;

    public float ResearchTimeInSeconds;
    public Dictionary<CurrencyType, float> RequiredCurrencies = [];

    /// <summary>
    /// The currency must be a key of RequiredCurrencies, or the lookup throws. A cost of 200 with
    /// an active multiplier of 1.5 gives 300.
    /// </summary>
    public float GetRequiredCurrencyAmountWithRemoteData(CurrencyType currency, TalentCurrencyRemoteConfig remote) =>
        RequiredCurrencies[currency] * (remote.data.IsCurrencyMultiplierActive ? remote.data.CurrencyMultiplier : 1);
}
