using System.Diagnostics;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Tools;

/// <summary>The menu's situations for benchmarks.</summary>
public static class MenuBenchmark
{
    private const float MaxSecondsPerPage = 8, SecondsAfterReady = 0.3f;

    /// <summary>Boots to the home screen of a game with every panel unlocked.</summary>
    public static IEnumerator<Wait> Start()
    {
        yield return Wait.For(GalleryRunner.Open(new("menu") { Progress = (2, 4, 7) }));
        yield return Wait.For(Bot.Settle());
    }

    /// <summary>Slides through all panels in turn, for ever.</summary>
    public static IEnumerator<Wait> KeepSliding(int framesPerSlide)
    {
        var navigation = UIManager.Instance.Navigation;
        for (int frame = 0; ; frame++)
        {
            navigation.SlideTo(navigation.Panels[frame / framesPerSlide % navigation.Panels.Count].NavigationState);
            yield return Wait.Frame;
        }
    }

    /// <summary>Opens every gallery page of the running game on a fresh host, and finds the longest frame. Drawing is not included.</summary>
    public static (string Page, double Milliseconds) FindSlowestOpening(Func<Host> createHost)
    {
        var previousLog = Log.Sink;
        Log.Sink = static _ => { }; // the debug pages switch verbose logging on
        try
        {
            return GalleryCatalog.All()
                .Where(static page => page is { Standalone: null, ExpectedError: null })
                .Select(page => (page.Name, Milliseconds: MeasureOpening(createHost, page)))
                .MaxBy(static result => result.Milliseconds);
        }
        finally
        {
            Log.Sink = previousLog;
        }
    }

    private static double MeasureOpening(Func<Host> createHost, GalleryPage page)
    {
        VaskLogger.IsEnabled = false; // a debug page may have left it on
        using var host = createHost();
        var boot = host.Run(GalleryRunner.Open(page with { Open = null, Script = null }));
        host.RunUntil(() => boot.IsDone);
        GC.Collect(); // the garbage of earlier pages must not be charged to this one
        var opening = host.Run(OpenNextFrame(page));
        double slowest = 0;
        for (double deadline = Time.Real + MaxSecondsPerPage; !opening.IsDone && Time.Real < deadline;)
        {
            long start = Stopwatch.GetTimestamp();
            host.Step();
            double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            slowest = GalleryPage.Shows<LoadingView>() ? slowest : Math.Max(slowest, milliseconds);
        }

        return slowest;
    }

    private static IEnumerator<Wait> OpenNextFrame(GalleryPage page)
    {
        yield return Wait.Frame;
        page.Open?.Invoke();
        if (page.Script != null)
        {
            yield return Wait.For(page.Script());
        }

        yield return Wait.Until(page.Ready);
        yield return Wait.Seconds(SecondsAfterReady);
    }
}
