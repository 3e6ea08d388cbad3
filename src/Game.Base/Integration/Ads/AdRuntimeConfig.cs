using Engine;

namespace Game.Integration;

/// <summary>Ad state of the current session; not saved.</summary>
public sealed class AdRuntimeConfig
{
    public bool isSDKInitialized;
    public bool isBannerLoaded;

    /// <summary>Seconds since startup at the last interstitial or video reward; 0 if there was none.</summary>
    public float lastTimeAdDisplayed;

    public static float SecondsSinceStart => (float)Time.Real;

    public void Init()
    {
        isSDKInitialized = false;
        isBannerLoaded = false;
        lastTimeAdDisplayed = 0;
    }
}
