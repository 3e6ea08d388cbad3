using System.Runtime.InteropServices;
using Engine;
using Game.App;
using Game.Offers;
using Game.Offers.Screens;
using Game.Tools;

namespace Vask;

/// <summary>Plays until the player closes the window, the script ends or the time is up.</summary>
internal sealed class PlaySession(CommandLine options, HostFactory hosts)
{
    private const float DefaultSeconds = 3;

    /// <param name="start">What to play.</param>
    /// <returns>The process exit code.</returns>
    public int Play(Action<Host> start)
    {
        using var device = hosts.CreateDevice();
        var screenshots = options.TakesScreenshots ? new ScreenshotDevice(device!) : null;
        using var host = hosts.CreateHost(screenshots ?? (IDevice?)device);
        start(host);
        if (options.IsPlayedByHand)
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
        Run(host, device, screenshots, () => options.IsScripted ? script.IsDone : Time.Real >= endTime);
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
            var rng = new Rng(host.Options.Seed);
            while (!isOver())
            {
                host.StepAndWait(options.Uneven ? NextUnevenFrame(rng) : Host.FixedSeconds);
            }

            screenshots?.Capture(host, options.Shot!);
        }
        else
        {
            RunInWindow(host, device, options.IsScripted ? isOver : null); // a player closes the window
        }
    }

    /// <returns>The length of a frame, in seconds. About once a second there is a hitch.</returns>
    private static float NextUnevenFrame(Rng rng) => rng.NextInt(60) == 0 ? rng.Range(0.05f, 0.45f) : rng.Range(0.5f, 2) * Host.FixedSeconds;

    private void StartAudit(Host host)
    {
        host.Run(new PaymentAudit().Watch());
        if (options.DataFolder != null)
        {
            host.Run(new SaveJournal(options.DataFolder).CheckStart(Console.WriteLine));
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
