using Game.Data;

namespace Game.Integration;

/// <summary>Controls the banner ad shown during a level.</summary>
public sealed class BannerService(AdRuntimeConfig adRuntimeConfig)
{
    public event Action? OnBannerShown;

    public event Action? OnBannerHidden;

    private static bool IsAdsEnabled => DataManager.Instance.GetSaveableData<AdData>().isAdsEnabled;

    public void LoadBanner()
    {
        if (IsAdsEnabled)
        {
            PavlorAdvertisementManager.Instance.LoadBanner();
        }
    }

    /// <summary>Does nothing until a banner has loaded.</summary>
    public void ShowBanner()
    {
        if (IsAdsEnabled && adRuntimeConfig.isBannerLoaded)
        {
            PavlorAdvertisementManager.Instance.ShowBanner();
            OnBannerShown?.Invoke();
        }
    }

    public void HideBanner()
    {
        PavlorAdvertisementManager.Instance.HideBanner();
        OnBannerHidden?.Invoke();
    }
}
