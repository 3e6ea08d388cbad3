using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Keeps the log of this run and the previous one in a folder. A background task writes it, and drops what cannot be written:
/// neither a slow nor a full disk may disturb the game.
/// </summary>
public sealed class LogFile
{
    public const string Name = "log.txt", PreviousName = "log.previous.txt";

    /// <summary>Far below <see cref="MaxBytes"/>, even if every character takes three bytes.</summary>
    private const int MaxPendingLength = 50_000, MaxLineLength = 10_000;

    private const int MaxBytes = 1_000_000;

    private readonly string _path;
    private readonly Stopwatch _time = Stopwatch.StartNew();
    private readonly Lock _gate = new();
    private readonly StringBuilder _pending = new();
    private Task _writer = Task.CompletedTask;
    private string _lastLine = "";
    private int _repetitions;

    public LogFile(string folder)
    {
        _path = Path.Combine(folder, Name);
        try
        {
            File.Move(_path, Path.Combine(folder, PreviousName), overwrite: true);
        }
        catch (Exception exception) when (FileRetry.IsFileError(exception))
        {
            // the first run, or a read-only folder
        }
    }

    /// <summary>Keys and passwords, which are masked, because players send this file to others.</summary>
    public string[] Secrets { get; set; } = [];

    /// <summary>Thread-safe.</summary>
    public void Write(string line)
    {
        line = Secrets.Where(static secret => secret != "").Aggregate(line, static (masked, secret) => masked.Replace(secret, "***"));
        lock (_gate)
        {
            if (line == _lastLine)
            {
                _repetitions++; // an error of every frame would fill the file
                return;
            }

            AppendRepetitions();
            Append(line);
            _lastLine = line;
        }
    }

    /// <summary>Waits until everything is written.</summary>
    public void Flush()
    {
        Task running;
        lock (_gate)
        {
            AppendRepetitions();
            running = _writer;
        }

        running.Wait();
    }

    /// <summary>Keeps the beginning, which has the first errors, and the newest lines.</summary>
    private static void DropMiddle(FileStream file)
    {
        byte[] newest = new byte[MaxBytes / 4];
        file.Position = file.Length - newest.Length;
        file.ReadExactly(newest);
        file.SetLength(MaxBytes / 4);
        file.Position = file.Length;
        file.Write("\n[some lines were dropped here]\n"u8);
        file.Write(newest);
    }

    private void AppendRepetitions()
    {
        if (_repetitions > 0)
        {
            Append($"(repeats: {_repetitions})");
            _repetitions = 0;
        }
    }

    private void Append(string line)
    {
        if (_pending.Length < MaxPendingLength)
        {
            _pending.Append(CultureInfo.InvariantCulture, $"{_time.Elapsed.TotalSeconds,9:0.000} ").Append(line.AsSpan(0, Math.Min(line.Length, MaxLineLength))).Append('\n');
        }

        if (_writer.IsCompleted)
        {
            _writer = Task.Run(WritePending);
        }
    }

    private void WritePending()
    {
        while (true)
        {
            byte[] text;
            lock (_gate)
            {
                if (_pending.Length == 0)
                {
                    _writer = Task.CompletedTask; // this task is about to end, so later lines must start a new one
                    return;
                }

                text = Encoding.UTF8.GetBytes(_pending.ToString());
                _pending.Clear();
            }

            try
            {
                using var file = new FileStream(_path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite, bufferSize: 0);
                if (file.Length + text.Length > MaxBytes)
                {
                    DropMiddle(file);
                }

                file.Position = file.Length;
                file.Write(text);
            }
            catch (Exception exception) when (FileRetry.IsFileError(exception))
            {
                // the lines are lost
            }
        }
    }
}
