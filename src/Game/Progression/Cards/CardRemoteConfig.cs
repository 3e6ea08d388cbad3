using Game.Data;

namespace Game.Progression;

public sealed class CardRemoteConfig : BaseRemoteSO<CardRemoteData>
{
    public CardRemoteConfig() => key = "card_config";
}

public sealed class CardRemoteData
{
    public bool IsActive = true;
}
