/*
 * Covers the two outputs of the static Log: a sink that gets lines on the host's thread, and a
 * file that keeps the current and the previous run. Tests that use Log assign its static
 * properties, so Dispose clears them before the temporary folder goes.
 */
namespace Engine.Tests;

public sealed class LogTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    private string Written => File.ReadAllText(_folder.PathOf(LogFile.Name));

    public void Dispose()
    {
        Log.Sink = null;
        Log.File = null;
        _folder.Dispose();
    }

    [Fact]
    public void TheSinkHearsTheLinesOfOtherThreadsOnItsOwn()
    {
        var heard = new List<(LogLine Line, int Thread)>();
        Log.Sink = line => heard.Add((line, Environment.CurrentManagedThreadId));
        using var host = new Host(new HostOptions());
        OnAnotherThread(static () => Log.Write("from a thread"));
        // The thread has been joined, so the line was written but has to wait for the next step.
        Assert.Empty(heard);
        host.Step();
        Assert.Equal([(new LogLine("from a thread", IsTrace: false), Environment.CurrentManagedThreadId)], heard);
    }

    [Fact]
    public void TheFileKeepsThisRunAndThePreviousOne()
    {
        // Three runs are needed to show that the oldest is dropped. The empty secret must be
        // skipped, while the other is masked as three asterisks.
        for (int run = 1; run <= 3; run++)
        {
            Log.File = new LogFile(_folder.Path) { Secrets = ["", "a key"] };
            Log.Sink = static _ => { };
            Log.Write($"run {run} has a key");
            OnAnotherThread(static () => Log.Trace("from a thread"));
            Log.File.Flush();
        }

        Assert.Matches(@"^ *\d+\.\d{3} run 3 has \*\*\*\n *\d+\.\d{3} from a thread\n$", Written);
        Assert.Contains("run 2", File.ReadAllText(_folder.PathOf(LogFile.PreviousName)));
    }

    /// <summary>
    /// About 40 million characters are written, but the file has to stay under a million and still
    /// hold its first line. The second of two equal lines becomes a repeat count.
    /// </summary>
    [Fact]
    public void AFloodOfLinesKeepsTheFirstAndTheNewest()
    {
        var file = new LogFile(_folder.Path);
        file.Write("first");
        for (int i = 0; i < 2000; i++)
        {
            file.Write(i + new string('x', 20_000));
            file.Write("the same");
            file.Write("the same");
            file.Flush();
        }

        Assert.InRange(Written.Length, 500_000, 1_000_000);
        Assert.Contains(" first\n", Written);
        Assert.EndsWith("(repeats: 1)\n", Written);
    }

    /// <summary>
    /// The test passes if neither the constructor, Write nor Flush throws.
    /// </summary>
    [Fact]
    public void AFileThatCannotBeWrittenIsGivenUp()
    {
        Directory.CreateDirectory(_folder.PathOf(LogFile.Name));
        var file = new LogFile(_folder.Path);
        Directory.CreateDirectory(_folder.PathOf(LogFile.Name)); // a folder in its place stops root too
        file.Write("lost");
        file.Flush();
    }

    /// <summary>
    /// Waits for the thread to end, so callers can check results without a race.
    /// </summary>
    private static void OnAnotherThread(Action work)
    {
        var thread = new Thread(() => work());
        thread.Start();
        thread.Join();
    }
}
