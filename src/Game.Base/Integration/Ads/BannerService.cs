namespace Game.Integration;

/// <summary>Controls the banner ad shown during a level.</summary>
public sealed class BannerService(AdRuntimeConfig adRuntimeConfig)
{
    /// <summary>Raised with true when the banner appears, and with false when it goes.</summary>
    public event Action<bool>? VisibilityChanged;

    private static bool IsAdsEnabled => AdData.Current.isAdsEnabled;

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
            VisibilityChanged?.Invoke(true);
        }
    }

    public void HideBanner()
    {
        PavlorAdvertisementManager.Instance.HideBanner();
        VisibilityChanged?.Invoke(false);
    }
}
