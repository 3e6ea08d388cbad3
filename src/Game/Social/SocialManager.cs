using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using OmbreluxSocial;

namespace Game.Social;

/// <summary>Starts the social client during the boot and owns the game's service on top of it.</summary>
public sealed class SocialManager : Singleton<SocialManager>, IApplicationFocusListener
{
    /// <summary>The boot goes on after this, whatever the remote time-out says.</summary>
    private const float MaxStartSeconds = 10;

    private bool _isSocialInitializeRequestDone;

    public event Action? OnSocialInitialized;

    public event Action<string>? OnSocialInitializedFailed;

    public SocialPlayerService SocialPlayerService { get; } = new();

    public static bool IsDebugModeEnabled() => VaskLogger.IsDebugBuild || RemoteConfig.GetBool("debugger_enabled", false);

    public IEnumerator<Wait> Init()
    {
        var client = OmbreluxSocial.Social.Instance;
        var settings = ServiceSettings.Current;
        bool isDevelopment = IsDebugModeEnabled();

        // Without a host the local backend answers, which needs no network.
        if ((isDevelopment ? settings.SocialDevelopmentHost : settings.SocialHost) != "" && !Utils.IsConnected())
        {
            OnFailed("No network connection!");
            yield break;
        }

        client.OnInitializeCallback += OnInitialized;
        client.OnInitializeFailedCallback += OnFailed;
        client.Init(new(isDevelopment ? OmbreluxEnvironment.Development : OmbreluxEnvironment.Production));
        FocusManager.Instance.RegisterApplicationFocusListener(this);
        double deadline = Time.Real + MaxStartSeconds;
        yield return Wait.Until(() => _isSocialInitializeRequestDone || Time.Real > deadline);
    }

    public void OnApplicationFocusGained() => SocialPlayerService.TryUpdatePlayerInventory();

    public void OnApplicationFocusLost()
    {
    }

    private void OnInitialized()
    {
        _isSocialInitializeRequestDone = true;
        SocialPlayerService.Init();
        VaskLogger.Log("Social initialized!", LogCategoryType.Social);
        OnSocialInitialized?.Invoke();
    }

    private void OnFailed(string reason)
    {
        _isSocialInitializeRequestDone = true;
        VaskLogger.Log("Social initialize failed: " + reason, LogCategoryType.Social);
        OnSocialInitializedFailed?.Invoke(reason);
    }
}
