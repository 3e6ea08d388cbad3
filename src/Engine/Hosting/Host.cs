using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// The game loop: runs frame by frame in a window, or headless as fast as possible. There is one host per thread,
/// and the engine's static classes forward to it. Other threads may only call <see cref="Post"/>.
/// </summary>
public sealed partial class Host : IDisposable
{
    public const float FixedSeconds = 1 / 60f;

    [ThreadStatic]
    private static Host? _current;

    private static int _slotCount;

    private readonly ConcurrentQueue<Action> _posted = new();
    private readonly List<SceneObject> _pendingDestroy = [];
    private readonly Dictionary<Template, Pool> _pools = [];
    private ExceptionDispatchInfo? _pendingException;

    public Host(HostOptions options)
    {
        if (_current != null)
        {
            throw new InvalidOperationException("A host is already running on this thread.");
        }

        Options = options;
        Device = options.Device;
        Clock = new Clock(options.Clock);
        Rng = new Rng(options.Seed);
        UpdateLists = new UpdateLists(this);
        Coroutines = new CoroutineScheduler(this);
        Tweens = new TweenRunner(this);
        Contacts = new ContactWorld(this);
        Animations = new AnimationSystem(this);
        Cameras = new CameraRig(this);
        Ui = new UiSystem(this);
        Renderer = new Renderer(this);
        Assets = new AssetStore(this);
        Preferences = new PreferenceFile(options.Store);
        WebClient = new WebClient(this, options.HttpHandler);
        _current = this;
    }

    /// <summary>The calling thread's host.</summary>
    public static Host Current => _current ?? throw new InvalidOperationException("No host is running on this thread.");

    /// <summary>Receives every exception thrown by a callback or coroutine. If null, <see cref="Step"/> rethrows the first one.</summary>
    public Action<Exception>? ErrorHandler { get; set; }

    /// <summary>True while the player waits for what comes next. The main loop then doesn't wait for the display, because loading takes several frames.</summary>
    public bool IsLoading { get; set; }

    /// <summary>The number of updates started so far: one for each frame, or more while <see cref="Time.Scale"/> is above 1.</summary>
    public long FrameNumber { get; private set; }

    /// <summary>True once the game has asked to quit; the main loop should then stop.</summary>
    public bool QuitRequested { get; internal set; }

    public HostOptions Options { get; }

    internal IDevice? Device { get; }

    internal Clock Clock { get; }

    internal Rng Rng { get; }

    internal UpdateLists UpdateLists { get; }

    internal CoroutineScheduler Coroutines { get; }

    internal TweenRunner Tweens { get; }

    internal ContactWorld Contacts { get; }

    internal AnimationSystem Animations { get; }

    internal CameraRig Cameras { get; }

    internal UiSystem Ui { get; }

    internal Renderer Renderer { get; }

    internal AssetStore Assets { get; }

    internal LoadOperation? SceneLoading { get; set; }

    internal PreferenceFile Preferences { get; }

    internal WebClient WebClient { get; }

    /// <summary>Stands in for the system clipboard when there is no device.</summary>
    internal string Clipboard { get; set; } = "";

    internal string LastOpenedUrl { get; set; } = "";

    /// <summary>With the uptime at which each is due.</summary>
    internal List<(string Text, TimeSpan Time)> Notices { get; } = [];

    /// <summary>The values of <see cref="HostSlot{T}"/>, by its index.</summary>
    internal object?[] Slots { get; private set; } = new object?[256];

    internal ItemList<SceneObject> Roots { get; } = [];

    /// <summary>Active objects whose position is interpolated between fixed steps.</summary>
    internal List<SceneObject> InterpolatedObjects { get; } = [];

    internal bool IsStepping { get; private set; }

    /// <summary>True during <see cref="Dispose"/>, when objects are destroyed in no guaranteed order.</summary>
    internal bool IsShuttingDown { get; private set; }

    internal bool IsInFixedStep { get; private set; }

    /// <summary>Starts a coroutine that has no owner and survives scene changes.</summary>
    public Coroutine Run(IEnumerator<Wait> steps) => Coroutines.Start(steps, null, stopsOnDisable: false);

    /// <summary>Queues work for the start of the host's next frame. Thread-safe.</summary>
    public void Post(Action work) => _posted.Enqueue(work);

    /// <summary>Returns and removes a notice whose time has come. For the main loop, which also asks while the game rests.</summary>
    public string? TakeDueNotice()
    {
        for (int i = 0; i < Notices.Count; i++)
        {
            if (Notices[i] is var (text, time) && time <= Clock.Uptime)
            {
                Notices.RemoveAt(i);
                return text;
            }
        }

        return null;
    }

    /// <summary>Runs one frame. File loads and web requests take exactly one frame, however slow the machine is, which keeps seeded runs deterministic.</summary>
    public void StepAndWait(float seconds = FixedSeconds)
    {
        Step(seconds);
        while (Assets.IsLoading)
        {
            Thread.Sleep(1);
        }

        WebClient.WaitForResponses();
    }

    /// <summary>Steps frames of 1/60 s for the given duration.</summary>
    public void Run(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds / FixedSeconds); frames > 0; frames--)
        {
            StepAndWait();
        }
    }

    /// <summary>Steps frames until the condition is true.</summary>
    /// <exception cref="TimeoutException">The condition was still false after the timeout, in simulated seconds.</exception>
    public void RunUntil(Func<bool> condition, float timeout = 60)
    {
        for (double end = Clock.RealTime + timeout; !condition();)
        {
            if (Clock.RealTime >= end)
            {
                throw new TimeoutException($"The condition was not met within {timeout} s.");
            }

            StepAndWait();
        }
    }

    /// <summary>Shuts the game down. An exception from one object is rethrown only after all objects are destroyed.</summary>
    public void Dispose()
    {
        if (_current != this)
        {
            return;
        }

        IsStepping = true;
        IsShuttingDown = true;
        Coroutines.StopAll();
        while (Roots.Count > 0)
        {
            Roots[^1].DestroyNow();
        }

        Assets.Dispose();
        WebClient.Dispose();
        Options.Store.Flush();
        Log.Deliver();
        _current = null;
        ThrowPendingException();
    }

    /// <summary>Passes an exception to the error handler, or defers it to the end of the frame so that other callbacks still run.</summary>
    internal void ReportError(Exception exception)
    {
        if (ErrorHandler != null)
        {
            ErrorHandler(exception);
        }
        else if (IsStepping)
        {
            _pendingException ??= ExceptionDispatchInfo.Capture(exception);
        }
        else
        {
            ExceptionDispatchInfo.Throw(exception);
        }
    }

    /// <summary>Invokes a callback of an item and reports any exception it throws.</summary>
    internal void InvokeGuarded(SceneItem item, Action<SceneItem> call)
    {
        try
        {
            call(item);
        }
        catch (Exception exception)
        {
            ReportError(exception);
        }
    }

    internal static int ReserveSlot() => Interlocked.Increment(ref _slotCount) - 1;

    internal void SetSlot(int index, object? value)
    {
        if (index >= Slots.Length)
        {
            var larger = new object?[index * 2];
            Slots.CopyTo(larger, 0);
            Slots = larger;
        }

        Slots[index] = value;
    }

    internal Pool PoolOf(Template template) =>
        _pools.TryGetValue(template, out var pool) ? pool : _pools[template] = new Pool(template, this);

    internal void AddRoot(SceneObject obj)
    {
        if (obj.Parent != null || obj.Host != null)
        {
            obj.SetParent(null, keepWorldTransform: false);
        }
        else if (!SceneObject.WarnIfDestroyed(obj))
        {
            Roots.Insert(Roots.Count, obj);
            obj.EnterScene(this);
        }
    }

    internal void DestroyLater(SceneObject obj) => _pendingDestroy.Add(obj);

    private void ThrowPendingException()
    {
        if (_pendingException is { } first)
        {
            _pendingException = null;
            first.Throw();
        }
    }
}
