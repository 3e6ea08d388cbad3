using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>Polls network reachability and reports changes.</summary>
public sealed class NetworkService(bool isInternetReachabilityCheckEnabled, IAppDialogs dialogs)
    : IApplicationFocusListener
{
    private const double UpdateIntervalInSeconds = 1;

    private double _lastUpdateTime;
    private bool _lastNetworkStatus, _isNetworkOfflineDialogShown;

    /// <summary>The argument is true when connected.</summary>
    public event Action<bool>? OnNetworkStatusChanged;

    /// <summary>Completes once a connection is available.</summary>
    public IEnumerator<Wait> Init()
    {
        _isNetworkOfflineDialogShown = false;
        if (!isInternetReachabilityCheckEnabled)
        {
            _lastNetworkStatus = true;
            yield break;
        }

        while (!NetworkReachability.IsReachable)
        {
            if (!_isNetworkOfflineDialogShown)
            {
                HandleConnectionStatus(false);
                OnNetworkStatusChanged?.Invoke(false);
            }

            yield return Wait.RealSeconds(0.5f);
        }

        _lastNetworkStatus = true;
        _isNetworkOfflineDialogShown = false;
        OnNetworkStatusChanged?.Invoke(true);
        FocusManager.Instance.RegisterApplicationFocusListener(this);
    }

    /// <summary>Call once per frame.</summary>
    public void ManualUpdate()
    {
        if (Time.Real - _lastUpdateTime >= UpdateIntervalInSeconds)
        {
            CheckAndHandleConnectionStatus();
            _lastUpdateTime = Time.Real;
        }
    }

    public bool IsInternetReachable() => !isInternetReachabilityCheckEnabled || NetworkReachability.IsReachable;

    public void CheckAndHandleConnectionStatus()
    {
        bool isConnected = IsInternetReachable();
        if (!isInternetReachabilityCheckEnabled || isConnected == _lastNetworkStatus)
        {
            return;
        }

        _lastNetworkStatus = isConnected;
        HandleConnectionStatus(isConnected);
        OnNetworkStatusChanged?.Invoke(isConnected);
    }

    /// <summary>Shows the no-connection dialog once per outage.</summary>
    public void HandleConnectionStatus(bool isConnected)
    {
        if (isConnected)
        {
            _isNetworkOfflineDialogShown = false;
        }
        else if (!_isNetworkOfflineDialogShown)
        {
            _isNetworkOfflineDialogShown = true;
            VaskLogger.Log("Internet connection lost!", LogCategoryType.App);
            dialogs.ShowNoInternetConnectionDialog();
        }
    }

    public void OnApplicationFocusGained() => CheckAndHandleConnectionStatus();

    public void OnApplicationFocusLost() { }
}
