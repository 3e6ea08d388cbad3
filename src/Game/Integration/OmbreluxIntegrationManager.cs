/*
 * Owns the one OmbreluxLogger, created with the manager; Init does nothing.
 */
namespace Game;

/// <summary>Holds the analytics.</summary>
public sealed class OmbreluxIntegrationManager : Singleton<OmbreluxIntegrationManager>
{
    public OmbreluxLogger OmbreluxLogger { get; } = new();

    public void Init() { }
}
