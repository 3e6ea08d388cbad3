/*
 * Ties the time settings to the key that the inherited Init reads.
 */
namespace Game.Data;

public sealed class AppRemoteConfig : BaseRemoteSO<AppRemoteData>
{
    public AppRemoteConfig() => key = "app_config";
}
