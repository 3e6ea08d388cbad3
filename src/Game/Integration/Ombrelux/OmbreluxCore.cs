/*
 * Runs the start-up sequence and then keeps sessions and the request queue going. StartUp settles
 * the player's identity, gets the opening answer, applies the remote configuration, waits for the
 * storage and only then sets IsReady, which lets LateUpdate send. An empty service host switches
 * the whole class to StandIn, which answers the opening and takes the requests instead of the
 * queue. Focus changes divide the run into sessions: losing focus closes one and saves, gaining it
 * starts the next.
 */
using Engine;
using Newtonsoft.Json;

namespace Game;

/// <summary>
/// The publisher's part of the game: it opens the connection, fetches the remote values and the server's copy of the saved game,
/// and sends what is queued. It lives for the whole run.
/// </summary>
public sealed class OmbreluxCore : Component
{
    private const float OpenPatience = 5;
    private const string Tag = "OMBRELUX";

    private static OmbreluxCore? _instance;

    private readonly OmbreluxQueue _queue = new();
    private SessionData? _currentSession;
    private bool _isInFocus = true;
    /// <summary>
    /// Counts from 0 in each run, since it isn't stored.
    /// </summary>
    private int _order;

    /// <summary>Null until <see cref="Ombrelux.Init"/>.</summary>
    public static OmbreluxCore? Instance => _instance.IsAlive() ? _instance : null;

    public Action? OnInitialized { get; set; }

    public OpenResponse OpenResponse { get; private set; } = new();

    public string UserId { get; private set; } = "";

    public bool IsReady { get; private set; }

    public PublisherStandIn StandIn { get; } = new();

    internal OmbreluxQueue Queue => _queue;

    private static string ServiceHost => ServiceSettings.Current.Host;

    /// <summary>Ends when the remote values and the saved game are there, or clearly won't come.</summary>
    public IEnumerator<Wait> StartUp()
    {
        // Comes before the opening, whose answer may replace the user id that is read or drawn
        // here.
        ReadIdentity();
        if (ServiceHost == "")
        {
            OpenResponse = StandIn.Open();
            FillRemoteConfig(OpenResponse.remote_config_json);
        }
        else
        {
            _queue.Restore();
            // The configuration of an earlier run is applied first, so its values are there while
            // the service is asked and remain if it sends none.
            FillRemoteConfig(Preferences.Get(OmbreluxConstants.REMOTE_CONFIG_FILE, ""));
            yield return Wait.For(Open());
            FillRemoteConfig(OpenResponse.remote_config_json);
            KeepAnswer();
        }

        var storage = OmbreluxStorageManager.GetInstance();
        storage.RequestStorage();
        // Ends at once if remote storage is off; otherwise it holds the start until the storage
        // reports its request done.
        yield return Wait.Until(() => !OpenResponse.IsStorageRemoteEnabled || storage.IsRequestDone);
        // Set before the callback, so that handlers already find IsReady true.
        IsReady = true;
        OnInitialized?.Invoke();
    }

    public SessionData GetCurrentSession()
    {
        // OnCreated normally makes the session; this keeps the result from being null if it is
        // asked for earlier.
        if (_currentSession == null)
        {
            OmbreluxLog.Log("SESSION", "Current session was null when accessed");
            _currentSession = SessionData.Create();
        }

        return _currentSession;
    }

    public void AddToQueue(OmbreluxRequest request)
    {
        if (ServiceHost == "")
        {
            StandIn.Take(request);
        }
        else
        {
            _queue.Add(request);
        }
    }

    internal int NextOrder() => _order++;

    protected override void OnCreated()
    {
        _instance = this;
        _currentSession = SessionData.Create();
        Desktop.FocusChanged += OnApplicationFocus;
    }

    /// <summary>
    /// The static reference stays set, but Instance checks that the component is alive and gives
    /// null from then on.
    /// </summary>
    protected override void OnDestroyed() => Desktop.FocusChanged -= OnApplicationFocus;

    protected override void LateUpdate()
    {
        // Records added during start-up or without focus wait here; Process itself does nothing
        // while a post is under way.
        if (IsReady && _isInFocus && _queue.Count > 0)
        {
            _queue.Process();
        }
    }

    private static void FillRemoteConfig(string? text)
    {
        // Empty text is skipped, so a missing answer can't wipe values applied before.
        if (!string.IsNullOrEmpty(text))
        {
            RemoteConfig.Init(text);
        }
    }

    /// <summary>The player has no name here, only a number that this installation drew.</summary>
    private void ReadIdentity()
    {
        // Must be asked before the time is stored below, or no start would count as the first.
        RemoteConfig.SetFirstOpen(!Preferences.Has(OmbreluxConstants.FIRST_OPEN_TIME));
        if (RemoteConfig.IsFirstOpen())
        {
            Preferences.Set(OmbreluxConstants.FIRST_OPEN_TIME, Utils.Timestamp());
        }

        UserId = Preferences.Get(OmbreluxConstants.USER_DB_ID, "");
        if (UserId == "")
        {
            UserId = Guid.NewGuid().ToString();
            Preferences.Set(OmbreluxConstants.USER_DB_ID, UserId);
        }
    }

    private IEnumerator<Wait> Open()
    {
        var record = new BaseData();
        // The record carries the start of the current session, which OnCreated has made by then.
        record.FillBaseData(GetCurrentSession().start_time);
        var answer = PublisherRequests.SendText(HttpMethod.Post, ServiceHost + "/v3/open", JsonConvert.SerializeObject(record), OpenPatience);
        yield return Wait.For(answer);

        // 204: what was answered last time still holds.
        string text = answer.Status == 200 ? answer.Text : Preferences.Get(OmbreluxConstants.CACHED_OPEN_RESPONSE, "");
        if (!answer.IsSuccess)
        {
            OmbreluxLog.LogError(Tag, $"The service doesn't open, the game goes on with what it knows: {answer.Failure ?? answer.Status.ToString()}");
        }

        try
        {
            // Empty text, as on a failed first start without a cached answer, deserializes to null
            // and becomes a default response. Unreadable text throws, and the response held before
            // stays.
            OpenResponse = JsonConvert.DeserializeObject<OpenResponse>(text) ?? new();
        }
        catch (JsonException problem)
        {
            OmbreluxLog.LogError(Tag, $"The service's first answer can't be read: {problem.Message}");
        }
    }

    /// <summary>An answer without a value must not cost the value that is known.</summary>
    private void KeepAnswer()
    {
        // The answer is cached only together with a configuration, so one without it leaves both
        // stored entries as they were.
        if (!string.IsNullOrEmpty(OpenResponse.remote_config_json))
        {
            Preferences.Set(OmbreluxConstants.REMOTE_CONFIG_FILE, OpenResponse.remote_config_json);
            Preferences.Set(OmbreluxConstants.CACHED_OPEN_RESPONSE, JsonConvert.SerializeObject(OpenResponse));
        }

        // An id from the server replaces the drawn one for good, because later starts read it from
        // the preferences.
        if (!string.IsNullOrEmpty(OpenResponse.user_id))
        {
            UserId = OpenResponse.user_id;
            Preferences.Set(OmbreluxConstants.USER_DB_ID, UserId);
        }
    }

    private void OnApplicationFocus(bool hasFocus)
    {
        _isInFocus = hasFocus;
        if (hasFocus)
        {
            // The session left behind was closed and queued when focus was lost, so a fresh one
            // starts here.
            _currentSession = SessionData.Create();
            return;
        }

        if (ServiceHost != "")
        {
            var session = GetCurrentSession();
            session.end_time = Utils.Timestamp();
            // Added before Process and Save, so the closed session is either picked for sending
            // now or written to the file with the rest.
            AddToQueue(new OmbreluxRequest(ServiceHost + "/v3/session", session));
            if (IsReady)
            {
                _queue.Process();
            }

            // Runs even before IsReady, so records that couldn't be sent yet are kept for the next
            // start.
            _queue.Save();
        }

        StandIn.Save();
        // Storage that hasn't been loaded is left alone, so its unloaded state isn't saved.
        if (OmbreluxStorageManager.GetInstance().IsStorageLoaded)
        {
            Ombrelux.SaveStorage();
        }

        // Comes last to include preferences that the steps above may have set.
        Preferences.Flush();
    }
}
