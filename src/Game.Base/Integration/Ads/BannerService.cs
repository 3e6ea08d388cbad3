using Game.Data;
using Game.Ui;

namespace Game.Integration;

/// <summary>Controls the banner ad shown during a level.</summary>
public sealed class BannerService(AdRuntimeConfig adRuntimeConfig)
{
    /// <summary>The screen area reserved for the banner.</summary>
    public BannerPlaceholder? BannerPlaceHolder { get; set; }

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
            BannerPlaceHolder?.Init();
        }
    }

    public void HideBanner()
    {
        PavlorAdvertisementManager.Instance.HideBanner();
        BannerPlaceHolder?.Hide();
    }
}
