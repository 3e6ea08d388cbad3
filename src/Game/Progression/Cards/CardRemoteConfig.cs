namespace Game;

/// <summary>Tunes cards from afar.</summary>
public sealed class CardRemoteConfig : BaseRemoteSO<CardRemoteData>
{
    public CardRemoteConfig() => key = "card_config";
}

public sealed class CardRemoteData
{
    public bool IsActive = true;
}
