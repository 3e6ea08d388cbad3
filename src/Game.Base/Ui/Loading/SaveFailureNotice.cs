using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>Keeps retrying writes that failed, and tells the player once per outage that progress is not being saved.</summary>
/// <remarks>It also explains a new game that follows the loss of every copy.</remarks>
public sealed class SaveFailureNotice : Component
{
    public const string Header = "CAN'T SAVE", LossHeader = "SAVE DAMAGED";

    private const double RetrySeconds = 5;

    private double _nextRetryTime;
    private bool _isReported, _isLossReported;

    /// <summary>The message waits for the menu, because a dialog in a run would take the steering away.</summary>
    private static bool CanInterrupt => !LoadingPanel.Instance.IsShown && UIManager.Instance.CurrentState == State.Menu &&
        !AppManager.Instance.Dialogs.IsOpen;

    public static void Show() => AppManager.Instance.AppManagerUIController.ShowMessage(
        Header, "Your progress is not being saved: the disk is full or read-only. Fix that before you quit. The game keeps trying.");

    protected override void Update()
    {
        if (Preferences.WasLost && !_isLossReported && CanInterrupt)
        {
            _isLossReported = true;
            AppManager.Instance.AppManagerUIController.ShowMessage(
                LossHeader, "Your saved game could not be read, so a new one has begun. The damaged files were kept in the folder of the saved game.");
        }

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
