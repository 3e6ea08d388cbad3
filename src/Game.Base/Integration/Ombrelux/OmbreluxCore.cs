/*
 * Starts the publisher services and then drives them from engine callbacks. StartUp reads the
 * identity, applies the remote config, requests the storage, checks compliance and only then sets
 * IsReady, from which point LateUpdate lets the queue send. An empty service host routes
 * everything to LocalBackend instead of the connection and the queue. Window focus bounds a
 * session: gaining it creates a new SessionData, and losing it saves the play time, queues session
 * reports if there is a host, and saves unsent requests.
 */
using System.Globalization;
using Engine;
using Game.Core;
using Game.Data;
using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>
/// The publisher SDK's core: connects, fetches the remote config and the cloud save, and sends queued requests.
/// Survives scene loads.
/// </summary>
public sealed class OmbreluxCore : Component
{
    /// <summary>
    /// The retry period also serves as the timeout of each health request.
    /// </summary>
    private const float HealthCheckDelay = 1, HealthCheckRetryPeriod = 60;
    private const string StateTag = "APP STATE";

    private static readonly HostSlot<OmbreluxCore> _instance = new();

    private readonly OmbreluxQueue _queue = new();
    /// <summary>
    /// Replaced whenever the window gains focus, so one launch can span several sessions.
    /// </summary>
    private SessionData? _currentSession;
    private int _order;

    /// <summary>Null until <see cref="Ombrelux.Init"/>.</summary>
    public static OmbreluxCore? Instance => _instance.Value is { IsDestroyed: false } core ? core : null;

    public event Action? OnInitialized;

    public OpenResponse OpenResponse { get; private set; } = new();

    public string UserId { get; private set; } = "";

    public bool IsReady { get; private set; }

    /// <summary>True while requests are in flight or waiting to be sent.</summary>
    public bool IsSending => IsReady && _queue.IsSending;

    public LevelMonitor LevelMonitor { get; } = new();

    public LocalPublisherBackend LocalBackend { get; } = new();

    /// <summary>Must be set before <see cref="StartUp"/>.</summary>
    public IConsentProvider ConsentProvider { get; set; } = new NullConsentProvider();

    internal OmbreluxQueue Queue => _queue;

    /// <summary>
    /// Empty means local mode; the methods here test for that before they use the network or the
    /// queue.
    /// </summary>
    private static string ServiceHost => ServiceSettings.Current.Host;

    /// <summary>Completes when the remote config and the cloud save have loaded or failed.</summary>
    public IEnumerator<Wait> StartUp(bool isOldUser = false, bool gdprSupported = true)
    {
        // Comes first because it decides whether this is a first open and makes sure that a user
        // ID exists before connecting.
        ReadIdentity();
        LevelMonitor.OnSessionStarted(); // the window starts with the focus, so no event announces this session
        ApplyRemoteConfig(LocalPublisherBackend.ReadLocalValues()); // a service overrides only the keys that it sends
        if (ServiceHost == "")
        {
            OpenResponse = LocalBackend.Open();
            ApplyRemoteConfig(OpenResponse.remote_config_json);
        }
        else
        {
            yield return Wait.For(Connect(isOldUser, gdprSupported));
        }

        OmbreluxLog.Log("INIT", "Remote configuration is loaded");
        var storage = OmbreluxStorageManager.GetInstance();
        storage.RequestStorage();
        // Passes at once if remote storage is off; otherwise startup waits until the storage
        // request is done.
        yield return Wait.Until(() => !OpenResponse.IsStorageRemoteEnabled || storage.IsRequestDone);
        yield return Wait.For(ComplianceManager.Check(OpenResponse, ConsentProvider));
        ReportOfflineSession();
        // Runs in the background, so startup does not wait for the rules. Until they arrive,
        // PavlorEventUtils has none to check.
        if (ServiceHost != "" && OpenResponse.internal_config is { dynamic_events_enabled: true })
        {
            Host.Current.Run(OpenOps.RequestDynamicEvents());
        }

        // Set before the event is raised, so that listeners already see a ready core.
        IsReady = true;
        OmbreluxLog.Log("INIT", "Ombrelux Initialized");
        OnInitialized?.Invoke();
    }

    public SessionData GetCurrentSession()
    {
        // OnCreated normally fills this field; the fallback gives callers a session whose start is
        // the time of this call.
        if (_currentSession == null)
        {
            OmbreluxLog.LogError("SESSION", "Current session was null when accessed");
            _currentSession = SessionData.Create();
        }

        return _currentSession;
    }

    public void AddToQueue(OmbreluxRequest request)
    {
        if (ServiceHost == "")
        {
            LocalBackend.Record(request);
        }
        else
        {
            _queue.Add(request);
        }
    }

    /// <summary>Saves unsent requests for the next launch.</summary>
    public void SavePendingRequests()
    {
        if (ServiceHost == "")
        {
            LocalBackend.Save();
        }
        else
        {
            _queue.Save();
        }
    }

    /// <summary>
    /// Hands out 0, 1, 2 and so on, starting again with each new core.
    /// </summary>
    internal int NextOrder() => _order++;

    protected override void OnCreated()
    {
        _instance.Value = this;
        _currentSession = SessionData.Create();
        // Paired with the removal in OnDestroyed, without which a destroyed core would still react
        // to focus changes.
        Desktop.FocusChanged += OnApplicationFocus;
    }

    protected override void OnDestroyed() => Desktop.FocusChanged -= OnApplicationFocus;

    protected override void LateUpdate()
    {
        // Holds back requests queued during startup until the config, storage and compliance steps
        // are over.
        if (IsReady)
        {
            _queue.Process();
        }
    }

    private static void ApplyRemoteConfig(string? text)
    {
        // Null or empty text leaves the values applied earlier in place.
        if (!string.IsNullOrEmpty(text))
        {
            RemoteConfig.Init(text);
        }
    }

    /// <summary>Reports a previous session that ended offline, since its data may never arrive.</summary>
    private static void ReportOfflineSession()
    {
        // The flag holds the start time of a session that ended without a connection, written by
        // EndSession.
        if (Preferences.Get(OmbreluxConstants.OFFLINE_FLAG, "") is { Length: > 0 } session)
        {
            Ombrelux.Event("previous_offline_session", -1, Params.New().Set("sessionId", session));
            // Cleared once the event is queued, so that the next launch does not report the same
            // session again.
            Preferences.Set(OmbreluxConstants.OFFLINE_FLAG, "");
            Preferences.Flush();
        }
    }

    /// <summary>Loads the anonymous user ID, generating one on first launch.</summary>
    private void ReadIdentity()
    {
        // Must run before the block below writes the key, or no launch would count as the first.
        RemoteConfig.SetFirstOpen(!Preferences.Has(OmbreluxConstants.FIRST_OPEN_TIME));
        if (RemoteConfig.IsFirstOpen())
        {
            Preferences.Set(OmbreluxConstants.FIRST_OPEN_TIME, Utils.Timestamp());
            Preferences.Set(OmbreluxConstants.INSTALL_TIME_FOR_CV, Time.UtcNow.ToString("o"));
        }

        UserId = Preferences.Get(OmbreluxConstants.USER_DB_ID, "");
        if (UserId == "")
        {
            SaveUserId(Guid.NewGuid().ToString());
        }
    }

    private IEnumerator<Wait> Connect(bool isOldUser, bool gdprSupported)
    {
        // Not waited for: the health loop has no end and runs beside the rest of the startup.
        Host.Current.Run(CheckHealth());
        _queue.Restore();
        string cachedConfig = Preferences.Get(OmbreluxConstants.REMOTE_CONFIG_FILE, "");
        OmbreluxLog.Log("Init", "Remote Config From File --> " + cachedConfig);
        // The cached config goes in before the request, so that its values remain if the response
        // brings none. The order is shipped defaults, then cache, then response, each applied over
        // the one before.
        ApplyRemoteConfig(cachedConfig);
        var requests = new OpenOps();
        yield return Wait.For(requests.Open(isOldUser, gdprSupported));
        OpenResponse = requests.Response;
        ApplyRemoteConfig(OpenResponse.remote_config_json);
        // Runs before the crash report keys are set, so that they carry a user ID sent in the
        // response.
        CacheOpenResponse();
        Host.Current.Run(OpenOps.RequestUser(SaveUserId));
        SetCrashReportKeys();
        // Only with this check enabled does a missing connection hold up startup; the wait then
        // has no time limit.
        if (OpenResponse.internal_config is { reachability_check_enabled: true } && !Utils.IsConnected())
        {
            AppManager.Instance.Dialogs.ShowNoInternetConnectionDialog();
            yield return Wait.Until(static () => Utils.IsConnected());
        }
    }

    private void SetCrashReportKeys()
    {
        OmbreluxLog.LogCustomKey("user_id", UserId);
        OmbreluxLog.LogCustomKey("session_id", GetCurrentSession().start_time.ToString(CultureInfo.InvariantCulture));
        OmbreluxLog.LogCustomKey("install_time", Preferences.Get(OmbreluxConstants.INSTALL_TIME_FOR_CV, ""));
    }

    /// <summary>Empty fields in the response do not overwrite cached values.</summary>
    private void CacheOpenResponse()
    {
        // The whole response is cached only when it carries a remote config, so a failed or empty
        // one does not replace a useful copy.
        if (!string.IsNullOrEmpty(OpenResponse.remote_config_json))
        {
            Preferences.Set(OmbreluxConstants.REMOTE_CONFIG_FILE, OpenResponse.remote_config_json);
            Preferences.Set(OmbreluxConstants.CACHED_OPEN_RESPONSE, JsonConvert.SerializeObject(OpenResponse));
        }

        if (!string.IsNullOrEmpty(OpenResponse.user_id))
        {
            SaveUserId(OpenResponse.user_id);
        }
    }

    /// <summary>
    /// Keeps the field and the stored ID in step. Also passed as the callback of RequestUser, so
    /// the ID can change after startup.
    /// </summary>
    private void SaveUserId(string userId)
    {
        UserId = userId;
        Preferences.Set(OmbreluxConstants.USER_DB_ID, userId);
    }

    /// <summary>The result is only logged; the game works without the services.</summary>
    private static IEnumerator<Wait> CheckHealth()
    {
        // Waits 1 second before the first check and 60 before each later one; there is no exit
        // condition.
        for (float delay = HealthCheckDelay; ; delay = HealthCheckRetryPeriod)
        {
            yield return Wait.RealSeconds(delay);
            var response = Web.Send(new HttpRequestMessage(HttpMethod.Get, ServiceHost + "/health_check"), HealthCheckRetryPeriod);
            yield return Wait.For(response);
            OmbreluxLog.Log("HEALTH", response.Failure ?? $"HTTP status {response.Status}");
        }
    }

    private void OnApplicationFocus(bool hasFocus)
    {
        // A new session starts here, with its own start time and with the per-session counters
        // back at zero.
        if (hasFocus)
        {
            _currentSession = SessionData.Create();
            LevelMonitor.OnSessionStarted();
            OmbreluxLog.Log(StateTag, "Focus Gained");
            return;
        }

        OmbreluxLog.Log(StateTag, "Focus Lost - Flow Start");
        // Comes before the flush below, so that the play time is written with the other
        // preferences.
        LevelMonitor.OnSessionEnded();
        if (ServiceHost != "")
        {
            EndSession();
        }

        // Must follow EndSession, so that the session and monitoring requests it queues are saved
        // too.
        SavePendingRequests();
        Preferences.Flush();
        OmbreluxLog.Log(StateTag, "Focus Lost Flow End");
    }

    private void EndSession()
    {
        var session = GetCurrentSession();
        session.end_time = Utils.Timestamp();
        // A connected end clears the flag. An offline end stores the start time, which the next
        // launch reports through ReportOfflineSession.
        Preferences.Set(OmbreluxConstants.OFFLINE_FLAG, Utils.IsConnected() ? "" : session.start_time.ToString(CultureInfo.InvariantCulture));
        AddToQueue(new OmbreluxRequest(ServiceHost + "/v3/session", session));
        // Reports the level started last, or level 0 with an empty ID if none has started since
        // launch.
        AddToQueue(new OmbreluxRequest(ServiceHost + "/v3/monitoring", new MonitoringData { level = LevelMonitor.Level, level_id = LevelMonitor.LevelId }));
    }
}
