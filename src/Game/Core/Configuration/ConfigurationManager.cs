namespace Game;

/// <summary>Holds the settings that can be changed from afar.</summary>
public sealed class ConfigurationManager : Singleton<ConfigurationManager>
{
    public void Init() { }
}
