using Engine;
using Game.Tools;

namespace Vask;

/// <summary>Shows one page of the gallery, or captures many.</summary>
internal sealed class GallerySession(CommandLine options, HostFactory hosts, PlaySession game)
{
    /// <param name="pattern">The name of a page, a pattern, "all" or "list".</param>
    /// <returns>The process exit code.</returns>
    public int Run(string pattern)
    {
        if (pattern == "list")
        {
            GalleryCatalog.All().ForEach(static page => Console.WriteLine(page.Name));
            return 0;
        }

        var pages = GalleryCatalog.Find(pattern);
        if (pages.Count == 0)
        {
            return CommandLine.ReportError($"No gallery page matches '{pattern}'. See --gallery list.");
        }

        if (pattern == "all" || pattern.ContainsAny('*', ','))
        {
            return options.Film != null || (options.Headless && options.Shot == null)
                ? CapturePages(pages, page => Path.Combine(options.Film!, page.Name + ".png"))
                : CommandLine.ReportError($"--gallery {pattern} needs --film DIR or --headless.");
        }

        return options.Film == null && (options.Shot != null || options.Headless)
            ? CapturePages(pages, _ => options.Shot!)
            : game.Play(host => OpenPage(host, pages[0]));
    }

    public static void OpenPage(Host host, GalleryPage page)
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
        using var device = hosts.CreateDevice();
        var screenshots = device == null ? null : new ScreenshotDevice(device);
        int failed = 0;
        foreach (var page in pages)
        {
            // GPU resources are released by finalizers, and the collector can't see their size.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            using var host = hosts.CreateHost(screenshots);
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
}
