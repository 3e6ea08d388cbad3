using Game.Data;

namespace Game.Core;

public sealed class AppRemoteConfig : BaseRemoteSO<AppRemoteData>
{
    public AppRemoteConfig() => key = "app_config";
}
