using System.Diagnostics;
using Engine;
using Game.App;
using Game.Data;

namespace Game.Saver;

/// <summary>Kills a saving process at random moments. The save left behind must be consistent and no older than the last completed save.</summary>
public static class KillTest
{
    private const int MaxLifetimeMilliseconds = 60;

    /// <returns>A description of the first failure, or an empty string.</returns>
    public static string Run(string folder, string document, int count, int seed)
    {
        var random = new Random(seed);
        int finished = 0;
        for (int i = 0; i < count; i++)
        {
            finished = Math.Max(finished, SaveAndKill(folder, document, random.Next(MaxLifetimeMilliseconds)));
            string problem = CheckSave(folder, finished);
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
        using var process = Process.Start(new ProcessStartInfo("dotnet")
        {
            ArgumentList = { typeof(KillTest).Assembly.Location, "save", folder, document },
            RedirectStandardOutput = true,
        })!;
        string? line = process.StandardOutput.ReadLine(); // wait for the first completed save
        Thread.Sleep(milliseconds);
        process.Kill();
        int finished = 0;
        for (; line != null; line = process.StandardOutput.ReadLine())
        {
            finished = int.TryParse(line, out int step) ? step : finished;
        }

        process.WaitForExit();
        return finished;
    }

    private static string CheckSave(string folder, int finished)
    {
        var errors = new List<string>();
        using var host = new Host(new HostOptions { Store = new FileStore(folder) });
        Log.Sink = line => errors.AddRange(new[] { "Repaired the saved game", "Failed to", "damaged" }.Any(line.Text.Contains) ? [line.Text] : []);
        Scenes.Add(new SceneObject { Components = [new DataManager(static () => new VaskDB())] });
        DataManager.Instance.Init();
        Log.Sink = null;
        var game = DataManager.Instance.VaskDB;
        int step = SavingGame.StepOf(game);
        if (errors.Count > 0)
        {
            return errors[0];
        }

        return !SavingGame.IsConsistent(game) ? $"the save of step {step} is inconsistent"
            : step < finished ? $"step {finished} was saved, but step {step} was loaded"
            : "";
    }
}
