namespace Game;

/// <summary>Tunes the shell around the game from afar.</summary>
public sealed class AppRemoteConfig : BaseRemoteSO<AppRemoteData>
{
    public AppRemoteConfig() => key = "app_config";
}
