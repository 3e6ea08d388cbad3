using System.Text;

namespace Engine;

/// <summary>
/// Stores files in a folder. Writes are atomic: after a crash at any moment, a read returns the old or the new content.
/// A background thread does the writing.
/// </summary>
public sealed class FileStore : IStore
{
    private static readonly UTF8Encoding encoding = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly string folder;
    private readonly Lock gate = new();

    /// <summary>The latest content of each file that is not on disk yet.</summary>
    private readonly Dictionary<string, Lazy<string>> pending = [];
    private Task writer = Task.CompletedTask;

    public FileStore(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
    }

    public string? Read(string name)
    {
        string path = PathOf(name);
        lock (gate)
        {
            if (pending.TryGetValue(name, out var text))
            {
                return text.Value;
            }
        }

        return ReadFile(path) ?? ReadFile(path + ".last");
    }

    public string? ReadPrevious(string name)
    {
        string path = PathOf(name);
        Finish();
        return ReadFile(path + ".last");
    }

    public void Write(string name, string text) => Write(name, () => text);

    public void Write(string name, Func<string> text)
    {
        PathOf(name);
        lock (gate)
        {
            pending[name] = new(text);
            StartWriter();
        }
    }

    public void Delete(string name)
    {
        string path = PathOf(name);
        Finish();
        lock (gate)
        {
            pending.Remove(name);
        }

        File.Delete(path);
        File.Delete(path + ".last");
    }

    public void SetAside(string name)
    {
        string path = PathOf(name);
        Finish();
        QuarantineFile(path);
    }

    public bool Finish()
    {
        Task running;
        lock (gate)
        {
            StartWriter();
            running = writer;
        }

        running.Wait();
        lock (gate)
        {
            return pending.Count == 0;
        }
    }

    private static string? ReadFile(string path)
    {
        try
        {
            return File.Exists(path) ? encoding.GetString(File.ReadAllBytes(path)) : null;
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
        if (pending.Count > 0 && writer.IsCompleted)
        {
            writer = Task.Run(WritePending);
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
            lock (gate)
            {
                (name, text) = pending.FirstOrDefault(file => !tried.Contains(file.Value));
                if (text == null)
                {
                    writer = Task.CompletedTask; // this task is about to end, so later writes must start a new one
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

            lock (gate)
            {
                if (ReferenceEquals(pending[name], text))
                {
                    pending.Remove(name);
                }
            }
        }
    }

    private void WriteFile(string path, string text)
    {
        string tempPath = path + ".new";
        using (var file = new FileStream(tempPath, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(encoding.GetBytes(text));
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
        {
            File.Move(path, path + ".last", overwrite: true);
        }

        File.Move(tempPath, path, overwrite: true);
        FolderFlush.Flush(folder);
    }

    private string PathOf(string name) => name.AsSpan().ContainsAny('/', '\\') || name is "" or "." or ".."
        ? throw new ArgumentException($"'{name}' is not a valid file name.")
        : Path.Combine(folder, name);
}
