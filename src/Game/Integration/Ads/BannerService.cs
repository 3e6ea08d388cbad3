namespace Game;

/// <summary>The banner under a running level.</summary>
public sealed class BannerService(AdRuntimeConfig adRuntimeConfig)
{
    /// <summary>The room that the screen keeps free for it.</summary>
    public BannerPlaceholder? BannerPlaceHolder { get; set; }

    private static bool IsAdsEnabled => DataManager.Instance.GetSaveableData<AdData>().isAdsEnabled;

    public void LoadBanner()
    {
        if (IsAdsEnabled)
        {
            PavlorAdvertisementManager.Instance.LoadBanner();
        }
    }

    /// <summary>Nothing happens while none is loaded.</summary>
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
