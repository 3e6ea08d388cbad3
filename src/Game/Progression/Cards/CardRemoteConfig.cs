using Game.Data;

namespace Game.Progression;

public sealed class CardRemoteConfig : BaseRemoteSO<CardRemoteData>
{
    public CardRemoteConfig() => (key, data.ActivateMaxOutFeature) = ("card_config", true);
}

public sealed class CardRemoteData
{
    /// <summary>True to give cards a top level, above which they add damage instead of their own stat.</summary>
    public bool ActivateMaxOutFeature;
}
