namespace Game;

/// <summary>Tunes the offers from afar, each with a record of its own.</summary>
public sealed class OfferRemoteConfig
{
    public void Init() { }
}
