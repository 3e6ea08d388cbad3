using System.Runtime.ExceptionServices;
using Engine;

namespace Game.Core;

/// <summary>Tells when the game or a level loads, which a full-screen overlay shows, and reports loads that fail for good.</summary>
public sealed class LoadingPanel : Singleton<LoadingPanel>
{
    public event Action? VisibilityChanged;

    public bool IsShown { get; private set; }

    /// <summary>The fatal error, or null if there has been none.</summary>
    public Exception? Failure { get; private set; }

    public void ShowLoadingPanel() => SetShown(true);

    public void HideLoadingPanel() => SetShown(false);

    /// <summary>Runs a critical coroutine; if it throws, shows the error to the player and rethrows.</summary>
    public IEnumerator<Wait> RunOrShowFailure(IEnumerator<Wait> routine)
    {
        Exception? exception = null;
        yield return Wait.For(routine, onError: error => exception = error);
        if (exception != null)
        {
            ShowFailure(exception);
            ExceptionDispatchInfo.Throw(exception); // rethrown so that the log and tests see the failure
        }
    }

    /// <summary>Shows a fatal error dialog with a quit button.</summary>
    public void ShowFailure(Exception exception)
    {
        Failure = exception;
        Log.Write($"Fatal error: {exception.Message}");
        AppManager.Instance.Dialogs.ShowMessage("SOMETHING BROKE", exception.Message, "QUIT", Desktop.Quit);
    }

    private void SetShown(bool isShown)
    {
        IsShown = Host.Current.IsLoading = isShown;
        VisibilityChanged?.Invoke();
    }
}
