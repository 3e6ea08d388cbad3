using System.Runtime.InteropServices;
using Engine;
using Game.App;
using Game.Data;
using Game.Tools;

namespace Vask;

/// <summary>Runs the game, or the tool that the command line selects.</summary>
internal sealed class Session(CommandLine options)
{
    private readonly HostFactory _hosts = new(options);

    /// <returns>The process exit code.</returns>
    public int Run()
    {
        Installation.RequireContent();
        using var folderLock = options.DataFolder == null ? null : new FolderLock(options.DataFolder);
        Log.File = options.DataFolder == null ? null : CreateLogFile(options.DataFolder);
        if (options.DataFolder != null && (options.IsInteractive || options.IsTimedStart))
        {
            StartupProfile.Begin(options.DataFolder);
        }

        var game = new PlaySession(options, _hosts);
        if (options.Gallery != null)
        {
            return new GallerySession(options, _hosts, game).Run(options.Gallery);
        }

        if (options.Check || options.WriteLevels != null)
        {
            using var host = _hosts.CreateHost(null);
            return options.WriteLevels != null ? WriteLevels(options.WriteLevels) : CheckContent();
        }

        BootWarmUp.Start(Installation.ContentFolder);
        if (options.Bench && !options.TakesScreenshots)
        {
            return RunBenchmark();
        }

        return game.Play(options.Bench ? static host => GallerySession.OpenPage(host, BenchmarkPages.Fight) : options.Late ? LateGame.Start : GameProgram.Start);
    }

    private int RunBenchmark()
    {
        using var device = _hosts.CreateDevice();
        if (options.IsTimedStart)
        {
            using var host = _hosts.CreateHost(device);
            StartBenchmark.RunChild(host, device);
        }
        else
        {
            new Benchmark(_hosts.CreateHost, device).Run(options.Only);
        }

        return 0;
    }

    private int WriteLevels(string folder) =>
        LevelWriter.Write(folder, options.Only) > 0 ? 0 : CommandLine.ReportError($"There is no level set '{options.Only}'.");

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
}
