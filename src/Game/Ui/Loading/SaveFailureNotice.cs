using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>Keeps retrying writes that failed, and tells the player once per outage that progress is not being saved.</summary>
public sealed class SaveFailureNotice : Component
{
    public const string Header = "CAN'T SAVE";

    private const double RetrySeconds = 5;

    private double _nextRetryTime;
    private bool _isReported;

    /// <summary>The message waits for the menu, because a dialog in a run would take the steering away.</summary>
    private static bool CanInterrupt => !LoadingPanel.Instance.IsShown && UIManager.Instance.CurrentState == State.Menu &&
        AppManager.Instance.AppManagerUIController.Dialog is not { IsEnabled: true };

    public static void Show() => AppManager.Instance.AppManagerUIController.ShowMessage(
        Header, "Your progress is not being saved: the disk is full or read-only. Fix that before you quit. The game keeps trying.");

    protected override void Update()
    {
        var store = Host.Current.Options.Store;
        if (!store.HasFailedWrites)
        {
            _isReported = false;
            return;
        }

        if (Time.Real >= _nextRetryTime)
        {
            _nextRetryTime = Time.Real + RetrySeconds;
            store.RetryFailedWrites();
        }

        if (!_isReported && CanInterrupt)
        {
            _isReported = true;
            Show();
        }
    }
}
