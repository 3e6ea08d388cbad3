using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// Runs a game, frame by frame: in a window, or without one as fast as it can. There is one per thread;
/// the static classes speak to it. Other threads may only call <see cref="Post"/>.
/// </summary>
public sealed partial class Host : IDisposable
{
    public const float FixedSeconds = 1 / 60f;

    [ThreadStatic]
    private static Host? current;

    private readonly ConcurrentQueue<Action> posted = new();
    private readonly List<SceneObject> condemned = [];
    private ExceptionDispatchInfo? fault;
    private float leftover;
    private float blend = 1;

    public Host(HostOptions options)
    {
        if (current != null)
        {
            throw new InvalidOperationException("This thread has a host already.");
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

    /// <summary>The host of this thread.</summary>
    public static Host Current => current ?? throw new InvalidOperationException("No host runs on this thread.");

    public static bool IsRunning => current != null;

    /// <summary>Hears every fault that ended a step or a routine. Unset, the fault leaves <see cref="Step"/>.</summary>
    public Action<Exception>? Failed { get; set; }

    /// <summary>Frames begun so far.</summary>
    public long FrameNumber { get; private set; }

    /// <summary>The game asked for its end. Whoever steps the host stops then.</summary>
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

    /// <summary>What the desktop was given, where there is no device.</summary>
    internal string Clipboard { get; set; } = "";

    internal string LastOpened { get; set; } = "";

    /// <summary>The objects without a parent.</summary>
    internal ItemList<SceneObject> Roots { get; } = [];

    /// <summary>The active objects that are drawn between fixed steps.</summary>
    internal List<SceneObject> Smooth { get; } = [];

    internal bool IsStepping { get; private set; }

    /// <summary>Everything goes, in no order that anybody may rely on.</summary>
    internal bool IsEnding { get; private set; }

    internal bool IsInFixedStep { get; private set; }

    /// <summary>Start a routine that belongs to nobody and outlives scenes.</summary>
    public Routine Run(IEnumerator<Wait> steps) => Routines.Start(steps, null, endsWhenOff: false);

    /// <summary>Have work done on the host's thread, at the start of its next frame. Any thread may call this.</summary>
    public void Post(Action work) => posted.Enqueue(work);

    /// <summary>One frame. Its order is fixed; everything relies on it.</summary>
    public void Step(float seconds = FixedSeconds)
    {
        IsStepping = true;
        FrameNumber++;

        // A 60 Hz screen is never exact; its frames shall have one fixed step each.
        bool isEven = MathF.Abs(seconds - FixedSeconds) < FixedSeconds / 10;
        Clock.Advance(isEven ? FixedSeconds : seconds);

        DoPosted();
        Screen.DispatchInput();
        RunFixedSteps(isEven && Clock.Scale == 1);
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
        DestroyCondemned();

        IsStepping = false;
        ThrowFault();
    }

    /// <summary>Step frames of 1/60 s for so long.</summary>
    public void Run(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds / FixedSeconds); frames > 0; frames--)
        {
            StepAndRead();
        }
    }

    /// <summary>Step until something has come true.</summary>
    /// <exception cref="TimeoutException">It did not within the given seconds of the game.</exception>
    public void RunUntil(Func<bool> condition, float atMost = 60)
    {
        var waited = System.Diagnostics.Stopwatch.StartNew();
        for (double end = Clock.Real + atMost; !condition();)
        {
            if (Clock.Real >= end)
            {
                throw new TimeoutException($"Nothing came in {atMost} s.");
            }

            StepAndRead();
            if (WebClient.IsWaiting && waited.Elapsed.TotalSeconds < atMost)
            {
                Thread.Sleep(1); // answers come in real time, however fast the frames are
                end += FixedSeconds;
            }
        }
    }

    /// <summary>End the game. A fault of one thing on the way out comes at the end, when all others are gone too.</summary>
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
        ThrowFault();
    }

    /// <summary>Give the fault of one thing to whom it concerns, and let the others go on.</summary>
    internal void Report(Exception problem)
    {
        if (Failed != null)
        {
            Failed(problem);
        }
        else if (IsStepping)
        {
            fault ??= ExceptionDispatchInfo.Capture(problem);
        }
        else
        {
            ExceptionDispatchInfo.Throw(problem);
        }
    }

    /// <summary>Call something of an item; a fault ends only that.</summary>
    internal void Guard(SceneItem item, Action<SceneItem> call)
    {
        try
        {
            call(item);
        }
        catch (Exception problem)
        {
            Report(problem);
        }
    }

    internal void AddRoot(SceneObject thing)
    {
        if (thing.Parent != null || thing.Host != null)
        {
            thing.SetParent(null, keepWorldPlace: false);
        }
        else if (!SceneObject.IsGone(thing))
        {
            Roots.Insert(Roots.Count, thing);
            thing.BeginLife(this);
        }
    }

    internal void DestroyLater(SceneObject thing) => condemned.Add(thing);

    /// <summary>Files take one frame, however fast the disk is: so the same seed gives the same game.</summary>
    private void StepAndRead()
    {
        Step();
        while (Assets.IsReading)
        {
            Thread.Sleep(1);
        }
    }

    private void DoPosted()
    {
        // Only what is there now: work that posts work again must not hold up the frame.
        for (int count = posted.Count; count > 0 && posted.TryDequeue(out var work); count--)
        {
            try
            {
                work();
            }
            catch (Exception problem)
            {
                Report(problem);
            }
        }
    }

    private void RunFixedSteps(bool isEven)
    {
        if (isEven)
        {
            (leftover, blend) = (0, 1);
            RunFixedStep();
            return;
        }

        leftover += Clock.Delta;
        while (leftover >= FixedSeconds)
        {
            leftover -= FixedSeconds;
            RunFixedStep();
        }

        blend = leftover / FixedSeconds;
    }

    private void RunFixedStep()
    {
        IsInFixedStep = true;
        foreach (var thing in Smooth)
        {
            thing.RememberFixedStep();
        }

        Steps.RunFixed();
        Contacts.Step();
        IsInFixedStep = false;
        Routines.Reach(WaitKind.FixedStep);
    }

    private void Draw()
    {
        foreach (var thing in Smooth)
        {
            thing.ShowBetweenSteps(blend);
        }

        Drawing.Draw();
        foreach (var thing in Smooth)
        {
            thing.EndShowBetweenSteps();
        }
    }

    private void DestroyCondemned()
    {
        for (int i = 0; i < condemned.Count; i++)
        {
            condemned[i].DestroyNow();
        }

        condemned.Clear();
    }

    private void ThrowFault()
    {
        if (fault is { } first)
        {
            fault = null;
            first.Throw();
        }
    }
}
