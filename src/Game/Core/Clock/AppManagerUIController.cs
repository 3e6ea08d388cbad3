using Engine;

namespace Game;

/// <summary>Tells the player that there is no connection.</summary>
public sealed class AppManagerUIController : Component
{
    private AppInfoDialog? _appInfoDialog;

    /// <summary>The dialog, once it was needed.</summary>
    public AppInfoDialog? Dialog => _appInfoDialog;

    public void Setup()
    {
        if (_appInfoDialog == null)
        {
            Object.Add(new Canvas { Order = CanvasOrder.AppDialogs, Children = [_appInfoDialog = new AppInfoDialog()] });
        }

        _appInfoDialog.Setup();
    }

    public void ShowNoInternetConnectionDialog()
    {
        Setup();
        _appInfoDialog!.Init("No Internet Connection", "Please check your internet settings.", "Try Again", OnInternetConnectionTryAgainClick);
    }

    public void OnInternetConnectionTryAgainClick(AppInfoDialog appInfoDialog)
    {
        if (NetworkReachability.IsReachable)
        {
            appInfoDialog.Exit();
        }
        else
        {
            VaskLogger.Log("Try again but not connected to Internet", LogCategoryType.App);
        }
    }
}
