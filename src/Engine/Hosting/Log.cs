using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The one log. Its lines go to the file, and to the sink or else the console. A game's log also receives the lines of the
/// threads and tasks that the game starts; the sink hears them on the game's own thread, at the start of the next frame.
/// </summary>
public static class Log
{
    private static readonly AsyncLocal<Output?> _output = new();

    /// <summary>Takes the lines instead of the console.</summary>
    public static Action<LogLine>? Sink
    {
        get => _output.Value?.Sink;
        set
        {
            Deliver();
            OwnOutput.Sink = value;
        }
    }

    /// <summary>Set it, or <see cref="Sink"/>, before starting the first task whose lines should be received.</summary>
    public static LogFile? File
    {
        get => _output.Value?.File;
        set => OwnOutput.File = value;
    }

    /// <summary>A task inherits its starter's output, but a game that it runs gets one of its own.</summary>
    private static Output OwnOutput => _output.Value is { IsOwnThread: true } own ? own : _output.Value = new();

    /// <summary>Reports a problem.</summary>
    public static void Write(string line) => Write(new LogLine(line, IsTrace: false));

    /// <summary>Writes a detail. Callers decide whether anyone wants to know.</summary>
    public static void Trace(string line) => Write(new LogLine(line, IsTrace: true));

    /// <summary>Passes the lines of other threads on to the sink.</summary>
    internal static void Deliver()
    {
        if (_output.Value is { IsOwnThread: true } output)
        {
            while (output.Waiting.TryDequeue(out var line))
            {
                output.Show(line);
            }
        }
    }

    private static void Write(LogLine line)
    {
        var output = _output.Value ?? new();
        output.File?.Write(line.Text);
        if (output is { Sink: not null, IsOwnThread: false })
        {
            output.Waiting.Enqueue(line);
            return;
        }

        Deliver();
        output.Show(line);
    }

    private sealed class Output
    {
        private readonly int _threadId = Environment.CurrentManagedThreadId;

        public bool IsOwnThread => Environment.CurrentManagedThreadId == _threadId;

        public Action<LogLine>? Sink { get; set; }

        public LogFile? File { get; set; }

        public ConcurrentQueue<LogLine> Waiting { get; } = new();

        public void Show(LogLine line)
        {
            if (Sink is { } sink)
            {
                sink(line);
                return;
            }

            try
            {
                Console.WriteLine(line.Text);
            }
            catch (IOException)
            {
                // the terminal was closed
            }
        }
    }
}
