using System.Text;

namespace Engine;

/// <summary>
/// Stores files in a folder. Writes are atomic: after a crash at any moment, a read returns the old or the new content.
/// A background thread does the writing.
/// </summary>
public sealed class FileStore : IStore
{
    private static readonly UTF8Encoding _encoding = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly string _folder;
    private readonly Lock _gate = new();

    /// <summary>The latest content of each file that is not on disk yet.</summary>
    private readonly Dictionary<string, Lazy<string>> _pending = [];
    private Task _writer = Task.CompletedTask;

    public FileStore(string folder)
    {
        _folder = folder;
        Directory.CreateDirectory(folder);
    }

    public string? Read(string name)
    {
        string path = PathOf(name);
        lock (_gate)
        {
            if (_pending.TryGetValue(name, out var text))
            {
                return text.Value;
            }
        }

        return ReadFile(path) ?? ReadFile(path + ".last");
    }

    public string? ReadPrevious(string name)
    {
        string path = PathOf(name);
        Flush();
        return ReadFile(path + ".last");
    }

    public void Write(string name, string text) => Write(name, () => text);

    public void Write(string name, Func<string> text)
    {
        PathOf(name);
        lock (_gate)
        {
            _pending[name] = new(text);
            StartWriter();
        }
    }

    public void Delete(string name)
    {
        string path = PathOf(name);
        Flush();
        lock (_gate)
        {
            _pending.Remove(name);
        }

        File.Delete(path);
        File.Delete(path + ".last");
    }

    public void Quarantine(string name)
    {
        string path = PathOf(name);
        Flush();
        QuarantineFile(path);
    }

    public bool Flush()
    {
        Task running;
        lock (_gate)
        {
            StartWriter();
            running = _writer;
        }

        running.Wait();
        lock (_gate)
        {
            return _pending.Count == 0;
        }
    }

    private static string? ReadFile(string path)
    {
        try
        {
            return File.Exists(path) ? _encoding.GetString(File.ReadAllBytes(path)) : null;
        }
        catch (Exception exception) when (exception is IOException or ArgumentException or UnauthorizedAccessException)
        {
            Log.Write($"Failed to read {Path.GetFileName(path)}: {exception.Message}");
            if (exception is DecoderFallbackException)
            {
                QuarantineFile(path);
            }

            return null;
        }
    }

    private static void QuarantineFile(string path)
    {
        if (File.Exists(path))
        {
            File.Move(path, path + ".damaged", overwrite: true);
        }
    }

    private void StartWriter()
    {
        if (_pending.Count > 0 && _writer.IsCompleted)
        {
            _writer = Task.Run(WritePending);
        }
    }

    /// <summary>A failed write doesn't block other files. It is retried on the next write or flush.</summary>
    private void WritePending()
    {
        var tried = new HashSet<Lazy<string>>();
        while (true)
        {
            string name;
            Lazy<string> text;
            lock (_gate)
            {
                (name, text) = _pending.FirstOrDefault(file => !tried.Contains(file.Value));
                if (text == null)
                {
                    _writer = Task.CompletedTask; // this task is about to end, so later writes must start a new one
                    return;
                }
            }

            tried.Add(text);
            try
            {
                WriteFile(PathOf(name), text.Value);
            }
            catch (Exception exception) // includes exceptions from the callback that produces the text
            {
                Log.Write($"Failed to write {name}: {exception.Message}");
                continue;
            }

            lock (_gate)
            {
                if (ReferenceEquals(_pending[name], text))
                {
                    _pending.Remove(name);
                }
            }
        }
    }

    private void WriteFile(string path, string text)
    {
        string tempPath = path + ".new";
        using (var file = new FileStream(tempPath, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(_encoding.GetBytes(text));
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
        {
            File.Move(path, path + ".last", overwrite: true);
        }

        File.Move(tempPath, path, overwrite: true);
        FolderFlush.Flush(_folder);
    }

    private string PathOf(string name) => name.AsSpan().ContainsAny('/', '\\') || name is "" or "." or ".."
        ? throw new ArgumentException($"'{name}' is not a valid file name.")
        : Path.Combine(_folder, name);
}
