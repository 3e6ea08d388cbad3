using System.Globalization;
using System.Runtime.InteropServices;
using Engine;
using Game;

namespace Vask;

/// <summary>One run of the program, as the command line wants it.</summary>
internal sealed class Session(CommandLine line)
{
    /// <summary>Nobody plays: what happens must not depend on the player's saved game, nor on the day.</summary>
    private bool IsTool => line.Auto > 0 || line.Gallery != null || line.Check || line.Bench || IsPictured;

    private bool IsPictured => line.Shot != null || line.Film != null;

    /// <returns>The program's exit code.</returns>
    public int Run()
    {
        if (line.Gallery != null && !Gallery.Pages.ContainsKey(line.Gallery))
        {
            return ListPages();
        }

        GameProgram.Prepare();
        using var device = line.Headless || line.Check || line.WriteLevels != null ? null : new SdlDevice(new SdlOptions
        {
            Title = "Vask", Width = line.Width, Height = line.Height, Offscreen = IsPictured || line.Bench,
        });
        using var host = new Host(new HostOptions
        {
            Device = device,
            Seed = line.Seed ?? (IsTool ? 1 : Environment.TickCount),
            Store = line.Data != null || !IsTool ? new FileStore(line.Data ?? PlayersFolder()) : new MemoryStore(),
            Clock = line.Headless || IsPictured ? new SteppedClock(new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero)) : TimeProvider.System,
            Window = new(line.Width, line.Height),
            Game = typeof(GameProgram).Assembly,
        });

        if (line.WriteLevels != null)
        {
            new LevelWriter(GameContent.Current.Balance).WriteAll(GameContent.Current.Timelines, line.WriteLevels);
            return 0;
        }

        if (line.Check)
        {
            return Check();
        }

        return line.Bench && !IsPictured ? new Bench(host, device).Run() : Play(host, device);
    }

    private static string PlayersFolder() =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Vask");

    private static int Check()
    {
        var mistakes = ContentCheck.Run().Distinct().ToList();
        mistakes.ForEach(Console.WriteLine);
        Console.WriteLine(mistakes.Count == 0 ? "The content is sound." : $"{mistakes.Count} mistakes in the content.");
        return mistakes.Count == 0 ? 0 : 1;
    }

    private int ListPages()
    {
        foreach (string page in Gallery.Pages.Keys)
        {
            Console.WriteLine(page);
        }

        if (line.Gallery == "list")
        {
            return 0;
        }

        Console.Error.WriteLine($"The gallery has no page '{line.Gallery}', only the ones above.");
        return 2;
    }

    private int Play(Host host, SdlDevice? device)
    {
        if (line.Gallery != null)
        {
            Gallery.Open(line.Gallery);
        }
        else if (line.Bench)
        {
            host.Run(FullFight.Start(host));
        }
        else
        {
            GameProgram.Start(host);
        }

        if (line.Log)
        {
            host.Run(GameLog.Open());
        }

        var player = line.Auto > 0 ? host.Run(AutoPlayer.Play(line.Auto, Console.WriteLine)) : default;
        bool IsOver() => line.Auto > 0 ? player.IsDone : Time.Real >= line.At;

        if (line.Film != null)
        {
            Film(host, device!, line.Film, line.Every, IsOver);
        }
        else if (line.Shot != null)
        {
            host.RunUntil(IsOver, float.MaxValue);
            device!.SaveNextFrame = line.Shot;
            host.Step();
        }
        else if (device == null)
        {
            host.RunUntil(IsOver, float.MaxValue);
        }
        else
        {
            host.Failed = problem => Console.Error.WriteLine(problem); // a player's game goes on
            using var end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal =>
            {
                signal.Cancel = true;
                device.Close(); // so that the game is saved when the player logs out
            });
            device.Run(host, until: line.Auto > 0 ? IsOver : null);
        }

        GameProgram.Stop(host);
        if (line.Log)
        {
            GameLog.Close();
        }

        return player.Error == null ? 0 : throw player.Error;
    }

    private static void Film(Host host, SdlDevice device, string folder, float seconds, Func<bool> isOver)
    {
        Directory.CreateDirectory(folder);
        for (int number = 0; !isOver(); number++)
        {
            device.SaveNextFrame = Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{number:0000}.png"));
            double next = Time.Real + seconds;
            host.RunUntil(() => Time.Real >= next - 0.001, float.MaxValue);
        }
    }
}
