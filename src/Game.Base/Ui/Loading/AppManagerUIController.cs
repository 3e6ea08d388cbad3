using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>Shows app-level message dialogs, such as the no-connection dialog.</summary>
public sealed class AppManagerUIController : Component, IAppDialogs
{
    /// <summary>Created on first use; null until then.</summary>
    public AppInfoDialog? Dialog { get; private set; }

    public bool IsOpen => Dialog is { IsEnabled: true };

    [MemberNotNull(nameof(Dialog))]
    public void Setup()
    {
        if (Dialog == null)
        {
            Object.Add(new Canvas { Order = CanvasOrder.AppDialogs, Children = [Dialog = new AppInfoDialog()] });
        }

        Dialog.Setup();
    }

    public void ShowNoInternetConnectionDialog() =>
        ShowMessage("No Internet Connection", "Please check your internet settings.", "Try Again", OnInternetConnectionTryAgainClick);

    public void ShowMessage(string header, string message, string buttonText = "OK", Action? buttonClicked = null)
    {
        Setup();
        Dialog.Init(header, message, buttonText, buttonClicked ?? Close);
    }

    public void Close() => Dialog?.Exit();

    public void OnInternetConnectionTryAgainClick()
    {
        if (NetworkReachability.IsReachable)
        {
            Close();
        }
        else
        {
            VaskLogger.Log("Try again but not connected to Internet", LogCategoryType.App);
        }
    }
}
