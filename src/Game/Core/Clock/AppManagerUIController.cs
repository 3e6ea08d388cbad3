using Engine;

namespace Game;

/// <summary>Tells the player what the app itself has to say, such as that there is no connection.</summary>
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

    /// <summary>Tell the player something that needs no answer.</summary>
    public void ShowMessage(string header, string message) => ShowMessage(header, message, "OK", static dialog => dialog.Exit());

    public void ShowMessage(string header, string message, string buttonText, Action<AppInfoDialog> buttonClicked)
    {
        Setup();
        _appInfoDialog!.Init(header, message, buttonText, buttonClicked);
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
