using System.Collections.Concurrent;
using System.Numerics;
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
    private static Host? current;

    private readonly ConcurrentQueue<Action> posted = new();
    private readonly List<SceneObject> pendingDestroy = [];
    private ExceptionDispatchInfo? pendingException;
    private float accumulator;
    private float interpolation = 1;

    public Host(HostOptions options)
    {
        if (current != null)
        {
            throw new InvalidOperationException("A host is already running on this thread.");
        }

        Options = options;
        Device = options.Device;
        Clock = new Clock(options.Clock);
        Dice = new Dice(options.Seed);
        Steps = new StepLists(this);
        Routines = new RoutineScheduler(this);
        Tweens = new TweenRunner(this);
        Contacts = new ContactWorld(this);
        Animations = new AnimationClock(this);
        Cameras = new CameraRig(this);
        Screen = new ScreenLayer(this);
        Drawing = new Drawing(this);
        Assets = new AssetStore(this);
        Preferences = new PreferenceFile(options.Store);
        WebClient = new WebClient(this, options.Web);
        current = this;
    }

    /// <summary>The calling thread's host.</summary>
    public static Host Current => current ?? throw new InvalidOperationException("No host is running on this thread.");

    public static bool IsRunning => current != null;

    /// <summary>Receives every exception thrown by a callback or coroutine. If null, <see cref="Step"/> rethrows the first one.</summary>
    public Action<Exception>? Failed { get; set; }

    /// <summary>The number of frames started so far.</summary>
    public long FrameNumber { get; private set; }

    /// <summary>True once the game has asked to quit; the main loop should then stop.</summary>
    public bool WantsToQuit { get; internal set; }

    public HostOptions Options { get; }

    internal IDevice? Device { get; }

    internal Clock Clock { get; }

    internal Dice Dice { get; }

    internal StepLists Steps { get; }

    internal RoutineScheduler Routines { get; }

    internal TweenRunner Tweens { get; }

    internal ContactWorld Contacts { get; }

    internal AnimationClock Animations { get; }

    internal CameraRig Cameras { get; }

    internal ScreenLayer Screen { get; }

    internal Drawing Drawing { get; }

    internal AssetStore Assets { get; }

    internal Loading? SceneLoading { get; set; }

    internal PreferenceFile Preferences { get; }

    internal WebClient WebClient { get; }

    internal Action<Pool>? PoolRanOut { get; set; }

    /// <summary>Stands in for the system clipboard when there is no device.</summary>
    internal string Clipboard { get; set; } = "";

    internal string LastOpened { get; set; } = "";

    internal ItemList<SceneObject> Roots { get; } = [];

    /// <summary>Active objects whose position is interpolated between fixed steps.</summary>
    internal List<SceneObject> Smooth { get; } = [];

    internal bool IsStepping { get; private set; }

    /// <summary>True during <see cref="Dispose"/>, when objects are destroyed in no guaranteed order.</summary>
    internal bool IsEnding { get; private set; }

    internal bool IsInFixedStep { get; private set; }

    /// <summary>Starts a coroutine that has no owner and survives scene changes.</summary>
    public Routine Run(IEnumerator<Wait> steps) => Routines.Start(steps, null, endsWhenOff: false);

    /// <summary>Queues work for the start of the host's next frame. Thread-safe.</summary>
    public void Post(Action work) => posted.Enqueue(work);

    /// <summary>Runs one frame. Game code relies on the order of the phases.</summary>
    public void Step(float seconds = FixedSeconds)
    {
        IsStepping = true;
        FrameNumber++;

        // Frame times on a 60 Hz display jitter: snap them so that each frame runs exactly one fixed step.
        bool isLockstep = MathF.Abs(seconds - FixedSeconds) < FixedSeconds / 10;
        Clock.Advance(isLockstep ? FixedSeconds : seconds);

        RunPostedWork();
        Screen.DispatchInput();
        RunFixedSteps(isLockstep && Clock.Scale == 1);
        Contacts.RememberPlaces();
        Steps.RunFirstFramesAndUpdates();
        Tweens.Step(Clock.Delta);
        Routines.Step();
        Animations.Step();
        Steps.RunLate();
        Screen.Layout();
        Draw();
        Routines.Reach(WaitKind.EndOfFrame);
        Routines.ReportFaults();
        DestroyPending();

        IsStepping = false;
        ThrowPendingException();
    }

    /// <summary>Steps frames of 1/60 s for the given duration.</summary>
    public void Run(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds / FixedSeconds); frames > 0; frames--)
        {
            StepAndWaitForAssets();
        }
    }

    /// <summary>Steps frames until the condition is true.</summary>
    /// <exception cref="TimeoutException">The condition was still false after the timeout, in simulated seconds.</exception>
    public void RunUntil(Func<bool> condition, float atMost = 60)
    {
        var stopwatch = System.Diagnostics.Stopwatch.StartNew();
        for (double end = Clock.Real + atMost; !condition();)
        {
            if (Clock.Real >= end)
            {
                throw new TimeoutException($"The condition was not met within {atMost} s.");
            }

            StepAndWaitForAssets();
            if (WebClient.IsWaiting && stopwatch.Elapsed.TotalSeconds < atMost)
            {
                Thread.Sleep(1); // web responses arrive in real time, however fast frames are stepped
                end += FixedSeconds;
            }
        }
    }

    /// <summary>Shuts the game down. An exception from one object is rethrown only after all objects are destroyed.</summary>
    public void Dispose()
    {
        if (current != this)
        {
            return;
        }

        (IsStepping, IsEnding) = (true, true);
        Routines.StopAll();
        while (Roots.Count > 0)
        {
            Roots[^1].DestroyNow();
        }

        Assets.Dispose();
        WebClient.Dispose();
        Options.Store.Finish();
        StaticNotifications.Empty(Options.Game);
        StaticNotifications.Empty(typeof(Host).Assembly);
        current = null;
        ThrowPendingException();
    }

    /// <summary>Passes an exception to the error handler, or defers it to the end of the frame so that other callbacks still run.</summary>
    internal void Report(Exception exception)
    {
        if (Failed != null)
        {
            Failed(exception);
        }
        else if (IsStepping)
        {
            pendingException ??= ExceptionDispatchInfo.Capture(exception);
        }
        else
        {
            ExceptionDispatchInfo.Throw(exception);
        }
    }

    /// <summary>Invokes a callback of an item and reports any exception it throws.</summary>
    internal void Guard(SceneItem item, Action<SceneItem> call)
    {
        try
        {
            call(item);
        }
        catch (Exception exception)
        {
            Report(exception);
        }
    }

    internal void AddRoot(SceneObject obj)
    {
        if (obj.Parent != null || obj.Host != null)
        {
            obj.SetParent(null, keepWorldPlace: false);
        }
        else if (!SceneObject.IsGone(obj))
        {
            Roots.Insert(Roots.Count, obj);
            obj.BeginLife(this);
        }
    }

    internal void DestroyLater(SceneObject obj) => pendingDestroy.Add(obj);

    /// <summary>Makes file loads take exactly one frame regardless of disk speed, which keeps seeded runs deterministic.</summary>
    private void StepAndWaitForAssets()
    {
        Step();
        while (Assets.IsReading)
        {
            Thread.Sleep(1);
        }
    }

    private void RunPostedWork()
    {
        // Run only the work queued so far, so that work which posts more work cannot stall the frame.
        for (int count = posted.Count; count > 0 && posted.TryDequeue(out var work); count--)
        {
            try
            {
                work();
            }
            catch (Exception exception)
            {
                Report(exception);
            }
        }
    }

    private void RunFixedSteps(bool isLockstep)
    {
        if (isLockstep)
        {
            (accumulator, interpolation) = (0, 1);
            RunFixedStep();
            return;
        }

        accumulator += Clock.Delta;
        while (accumulator >= FixedSeconds)
        {
            accumulator -= FixedSeconds;
            RunFixedStep();
        }

        interpolation = accumulator / FixedSeconds;
    }

    private void RunFixedStep()
    {
        IsInFixedStep = true;
        foreach (var obj in Smooth)
        {
            obj.RememberFixedStep();
        }

        Steps.RunFixed();
        Contacts.Step();
        IsInFixedStep = false;
        Routines.Reach(WaitKind.FixedStep);
    }

    private void Draw()
    {
        foreach (var obj in Smooth)
        {
            obj.ShowBetweenSteps(interpolation);
        }

        Drawing.Draw();
        foreach (var obj in Smooth)
        {
            obj.EndShowBetweenSteps();
        }
    }

    private void DestroyPending()
    {
        for (int i = 0; i < pendingDestroy.Count; i++)
        {
            pendingDestroy[i].DestroyNow();
        }

        pendingDestroy.Clear();
    }

    private void ThrowPendingException()
    {
        if (pendingException is { } first)
        {
            pendingException = null;
            first.Throw();
        }
    }
}
