namespace Game;

/// <summary>Holds the analytics.</summary>
public sealed class OmbreluxIntegrationManager : Singleton<OmbreluxIntegrationManager>
{
    public OmbreluxLogger Logger { get; } = new();

    public void Init() { }
}
