using System.Runtime.InteropServices;
using Engine;
using Game.App;
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Tools;
using Game.Ui;

namespace Vask;

/// <summary>Runs the game, or the tool that the command line selects.</summary>
internal sealed class Session(CommandLine options)
{
    private const float DefaultSeconds = 3;

    private UiAssets? _uiAssets;

    /// <summary>True if a person is expected to watch, and to dismiss a message box.</summary>
    public bool IsInteractive => !IsTool && !options.Headless && options.WriteLevels == null;

    /// <summary>Tools must be reproducible, so they default to a fixed seed and an in-memory save.</summary>
    private bool IsTool => IsScripted || options.Gallery != null || options.Check || options.Bench || TakesScreenshots;

    private bool IsScripted => options.Auto > 0 || options.Monkey > 0;

    /// <summary>Other scripts look before they tap, and expect a purchase to be complete at once.</summary>
    private bool IsPlayedByHand => !IsTool || options.Monkey > 0;

    private bool IsTimedStart => options is { Bench: true, Only: StartBenchmark.ChildSection };

    private bool TakesScreenshots => options.Shot != null || options.Film != null;

    /// <summary>Null for an in-memory save. Gallery pages overwrite the saved game, so they never get a folder.</summary>
    /// <remarks>Only a person gets the default folder: a headless run's stepped clock would set the dates in the real save back.</remarks>
    private string? DataFolder =>
        options.Gallery != null || (options.Bench && !IsTimedStart) ? null : options.Data ?? (IsInteractive ? Installation.DefaultDataFolder : null);

    /// <returns>The process exit code.</returns>
    public int Run()
    {
        Installation.RequireContent();
        using var folderLock = DataFolder == null ? null : new FolderLock(DataFolder);
        Log.File = DataFolder == null ? null : CreateLogFile(DataFolder);
        if (DataFolder != null && (IsInteractive || IsTimedStart))
        {
            StartupProfile.Begin(DataFolder);
        }

        if (options.Gallery != null)
        {
            return RunGallery(options.Gallery);
        }

        if (options.Check || options.WriteLevels != null)
        {
            using var host = CreateHost(null);
            return options.WriteLevels != null ? WriteLevels(options.WriteLevels) : CheckContent();
        }

        BootWarmUp.Start(Installation.ContentFolder);
        if (options.Bench && !TakesScreenshots)
        {
            return RunBenchmark();
        }

        return Play(options.Bench ? static host => OpenPage(host, BenchmarkPages.Fight) : options.Late ? LateGame.Start : GameProgram.Start);
    }

    private int RunBenchmark()
    {
        using var device = CreateDevice();
        if (IsTimedStart)
        {
            using var host = CreateHost(device);
            StartBenchmark.RunChild(host, device);
        }
        else
        {
            new Benchmark(CreateHost, device).Run(options.Only);
        }

        return 0;
    }

    private int WriteLevels(string folder) =>
        LevelWriter.Write(folder, options.Only) > 0 ? 0 : UsageError($"There is no level set '{options.Only}'.");

    private static int CheckContent()
    {
        var errors = ContentCheck.Run().ToList();
        errors.ForEach(Console.WriteLine);
        Console.WriteLine($"Content errors: {errors.Count}");
        return errors.Count == 0 ? 0 : 1;
    }

    /// <summary>It also receives the errors that nothing catches, from any thread.</summary>
    private static LogFile CreateLogFile(string folder)
    {
        var file = new LogFile(folder);
        file.Write($"Vask {ApplicationVersion.Text} on {RuntimeInformation.OSDescription}, {TimeProvider.System.GetUtcNow():u}");
        TaskScheduler.UnobservedTaskException += (_, error) => file.Write(error.Exception.ToString());
        AppDomain.CurrentDomain.UnhandledException += (_, error) =>
        {
            file.Write(error.ExceptionObject.ToString()!);
            file.Flush();
        };
        return file;
    }

    private static int UsageError(string message)
    {
        Console.Error.WriteLine(message);
        return 2;
    }

    private SdlDevice? CreateDevice()
    {
        if (options.Headless && !TakesScreenshots)
        {
            return null;
        }

        _uiAssets = new UiAssets(Installation.ContentFolder); // they load while the window opens
        return new SdlDevice(new SdlOptions
        {
            Title = "Vask",
            Icon = Installation.WindowIcon,
            Width = options.Width,
            Height = options.Height,
            Offscreen = TakesScreenshots || options.Bench,
            ForcesOpenGl = options.OpenGl,
        });
    }

    private Host CreateHost(IDevice? device, IStore? store = null) => new(new HostOptions
    {
        Device = device,
        ContentFolder = Installation.ContentFolder,
        UiAssets = _uiAssets,
        ReactionSeconds = IsPlayedByHand ? Modal.AppearSeconds : 0,
        Seed = options.Seed ?? (IsTool ? 1 : Environment.TickCount),
        Store = store ?? (DataFolder == null ? new MemoryStore() : new FileStore(DataFolder)),
        Clock = options.Headless || TakesScreenshots || options.Bench ? new SteppedClock(new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero)) : new SystemClock(),
        WindowSize = new(options.Width, options.Height),
    });

    private int RunGallery(string pattern)
    {
        if (pattern == "list")
        {
            GalleryCatalog.All().ForEach(static page => Console.WriteLine(page.Name));
            return 0;
        }

        var pages = GalleryCatalog.Find(pattern);
        if (pages.Count == 0)
        {
            return UsageError($"No gallery page matches '{pattern}'. See --gallery list.");
        }

        if (pattern == "all" || pattern.ContainsAny('*', ','))
        {
            return options.Film != null || (options.Headless && options.Shot == null)
                ? CapturePages(pages, page => Path.Combine(options.Film!, page.Name + ".png"))
                : UsageError($"--gallery {pattern} needs --film DIR or --headless.");
        }

        return options.Film == null && (options.Shot != null || options.Headless)
            ? CapturePages(pages, _ => options.Shot!)
            : Play(host => OpenPage(host, pages[0]));
    }

    private static void OpenPage(Host host, GalleryPage page)
    {
        var opening = host.Run(GalleryRunner.Open(page));
        host.RunUntil(() => opening.IsDone);
        if (opening.Error is { } error)
        {
            throw new InvalidOperationException($"The gallery page '{page.Name}' failed to open.", error);
        }
    }

    /// <summary>Each page gets a fresh host, and all share one device. A failed page does not stop the others.</summary>
    private int CapturePages(List<GalleryPage> pages, Func<GalleryPage, string> pathOf)
    {
        using var device = CreateDevice();
        var screenshots = device == null ? null : new ScreenshotDevice(device);
        int failed = 0;
        foreach (var page in pages)
        {
            // GPU resources are released by finalizers, and the collector can't see their size.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            using var host = CreateHost(screenshots);
            var errors = GalleryRunner.Capture(host, page, () =>
            {
                host.Run(options.At ?? 0);
                screenshots?.Capture(host, pathOf(page));
            });
            foreach (string error in errors.Distinct())
            {
                Console.Error.WriteLine($"{page.Name}: {error}");
            }

            failed += errors.Count > 0 ? 1 : 0;
        }

        Console.WriteLine($"Gallery pages: {pages.Count}, with errors: {failed}");
        return failed == 0 ? 0 : 1;
    }

    private int Play(Action<Host> start)
    {
        using var device = CreateDevice();
        var screenshots = TakesScreenshots ? new ScreenshotDevice(device!) : null;
        using var host = CreateHost(screenshots ?? (IDevice?)device);
        start(host);
        if (IsPlayedByHand)
        {
            PurchaseFlow.Store = new HouseStore();
        }

        if (options.Audit)
        {
            StartAudit(host);
        }

        if (options.Log)
        {
            host.Run(GameLog.Open());
        }

        var script = StartScript(host);
        double endTime = Time.Real + (options.At ?? DefaultSeconds);
        Run(host, device, screenshots, () => IsScripted ? script.IsDone : Time.Real >= endTime);
        GameProgram.Stop(host);
        GameProgram.ThrowIfFailed(host);
        if (options.Log)
        {
            GameLog.Close();
        }

        return script.Error == null ? 0 : throw script.Error;
    }

    private Coroutine StartScript(Host host) =>
        options.Auto > 0 ? host.Run(new Playthrough().Play(options.Auto, Console.WriteLine, options.AutoPlay))
        : options.Monkey > 0 ? host.Run(new Monkey(Console.WriteLine).Play(options.Monkey))
        : default;

    private void Run(Host host, SdlDevice? device, ScreenshotDevice? screenshots, Func<bool> isOver)
    {
        if (options.Film != null)
        {
            Film(host, screenshots!, options.Film, isOver);
        }
        else if (options.Shot != null || device == null)
        {
            host.RunUntil(isOver, float.MaxValue);
            screenshots?.Capture(host, options.Shot!);
        }
        else
        {
            RunInWindow(host, device, IsScripted ? isOver : null); // a player closes the window
        }
    }

    private void StartAudit(Host host)
    {
        host.Run(new PaymentAudit().Watch());
        if (DataFolder != null)
        {
            host.Run(new SaveJournal(DataFolder).CheckStart(Console.WriteLine));
        }
    }

    private static void RunInWindow(Host host, SdlDevice device, Func<bool>? isOver)
    {
        host.ErrorHandler = static exception => Log.Write(exception.ToString()); // an error must not end a player's game
        using var logout = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var closedTerminal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        device.Run(host, isOver);

        void Close(PosixSignalContext signal)
        {
            signal.Cancel = true;
            device.Close(); // a normal shutdown saves the game
        }
    }

    private void Film(Host host, ScreenshotDevice screenshots, string folder, Func<bool> isOver)
    {
        for (int number = 0; !isOver(); number++)
        {
            double nextTime = Time.Real + options.Every;
            screenshots.Capture(host, Path.Combine(folder, $"{number:0000}.png"));
            host.RunUntil(() => Time.Real >= nextTime - 0.001, float.MaxValue);
        }
    }
}
