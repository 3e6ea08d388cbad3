using Engine;
using Game.Core;

namespace Game.Social;

/// <summary>Entry point of the social service.</summary>
public sealed class SocialManager : Singleton<SocialManager>, IApplicationFocusListener
{
    /// <summary>Completes immediately for now; only logs when there is no connection.</summary>
    public IEnumerator<Wait> Init()
    {
        if (!NetworkReachability.IsReachable)
        {
            VaskLogger.Log("No network connection!", LogCategoryType.Social);
        }

        yield break;
    }

    public void OnApplicationFocusGained() { }

    public void OnApplicationFocusLost() { }
}
