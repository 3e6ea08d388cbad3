using System.Diagnostics;
using Engine;

namespace Game.Saver;

/// <summary>Ends a saving game at random moments. Each start must find a whole document, none older than the last finished save.</summary>
public static class KillTest
{
    private const int LongestLife = 60;

    /// <returns>What went wrong, or nothing.</returns>
    public static string Run(string folder, string document, int count, int seed)
    {
        var chance = new Random(seed);
        int finished = 0;
        for (int i = 0; i < count; i++)
        {
            finished = Math.Max(finished, SaveAndKill(folder, document, chance.Next(LongestLife)));
            string problem = Look(folder, finished);
            if (problem != "")
            {
                return $"kill {i}, seed {seed}: {problem}";
            }
        }

        return "";
    }

    /// <returns>The last step that was reported as saved.</returns>
    private static int SaveAndKill(string folder, string document, int milliseconds)
    {
        using var game = Process.Start(new ProcessStartInfo("dotnet")
        {
            ArgumentList = { typeof(KillTest).Assembly.Location, "save", folder, document },
            RedirectStandardOutput = true,
        })!;
        string? line = game.StandardOutput.ReadLine(); // it lives
        Thread.Sleep(milliseconds);
        game.Kill();
        int finished = 0;
        for (; line != null; line = game.StandardOutput.ReadLine())
        {
            finished = int.TryParse(line, out int step) ? step : finished;
        }

        game.WaitForExit();
        return finished;
    }

    private static string Look(string folder, int finished)
    {
        var faults = new List<string>();
        using var host = new Host(new HostOptions { Store = new FileStore(folder), Game = typeof(DataManager).Assembly });
        Log.Written = line => faults.AddRange(line.Contains("corrupt") || line.Contains("Failed to") || line.Contains("damaged") || line.Contains("can't") ? [line] : []);
        DataManager.Instance.Init();
        Log.Written = null;
        var game = DataManager.Instance.VaskDB;
        int step = SavingGame.StepOf(game);
        if (faults.Count > 0)
        {
            return faults[0];
        }

        return !SavingGame.IsWhole(game) ? $"the document of step {step} is torn"
            : step < finished ? $"step {finished} was saved, step {step} is left"
            : "";
    }
}
