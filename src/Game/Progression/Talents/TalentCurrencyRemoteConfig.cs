/*
 * Holds the factor that TalentLevelConfig multiplies costs by while the switch is on; by default
 * it is off.
 */
using Game.Data;

namespace Game.Progression;

/// <summary>Scales talent costs.</summary>
public sealed class TalentCurrencyRemoteConfig : BaseRemoteSO<TalentCurrencyRemoteData>
{
    public TalentCurrencyRemoteConfig() => (key, data.CurrencyMultiplier) = ("talent_currency_config", 1);
}

public sealed class TalentCurrencyRemoteData
{
    public bool IsCurrencyMultiplierActive;
    [ValidRange(0, 1000)] public float CurrencyMultiplier;
}
