using Engine;

namespace Game;

/// <summary>The player's record at the social service.</summary>
public sealed class SocialManager : Singleton<SocialManager>, IApplicationFocusListener
{
    /// <summary>Ends when the service has answered. Without a network or a host it ends at once.</summary>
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
