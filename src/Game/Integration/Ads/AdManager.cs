namespace Game;

/// <summary>Banners and the films between levels.</summary>
public sealed class AdManager : Singleton<AdManager>
{
    public void Init() { }

    public void ShowBanner() { }

    public void HideBanner() { }
}
