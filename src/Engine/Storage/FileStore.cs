using System.Text;

namespace Engine;

/// <summary>
/// Keeps files in a folder. Whatever ends the program, whenever: a reader finds the old text or the new one.
/// Disks are slow, so another thread writes.
/// </summary>
public sealed class FileStore : IStore
{
    private static readonly UTF8Encoding encoding = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly string folder;
    private readonly Lock gate = new();

    /// <summary>The newest text of each file that isn't on disk yet.</summary>
    private readonly Dictionary<string, Lazy<string>> waiting = [];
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
            if (waiting.TryGetValue(name, out var text))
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
            waiting[name] = new(text);
            StartWriter();
        }
    }

    public void Delete(string name)
    {
        string path = PathOf(name);
        Finish();
        lock (gate)
        {
            waiting.Remove(name);
        }

        File.Delete(path);
        File.Delete(path + ".last");
    }

    public void SetAside(string name)
    {
        string path = PathOf(name);
        Finish();
        SetFileAside(path);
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
            return waiting.Count == 0;
        }
    }

    private static string? ReadFile(string path)
    {
        try
        {
            return File.Exists(path) ? encoding.GetString(File.ReadAllBytes(path)) : null;
        }
        catch (Exception problem) when (problem is IOException or ArgumentException or UnauthorizedAccessException)
        {
            Log.Write($"{Path.GetFileName(path)} can't be read: {problem.Message}");
            if (problem is DecoderFallbackException)
            {
                SetFileAside(path);
            }

            return null;
        }
    }

    private static void SetFileAside(string path)
    {
        if (File.Exists(path))
        {
            File.Move(path, path + ".damaged", overwrite: true);
        }
    }

    private void StartWriter()
    {
        if (waiting.Count > 0 && writer.IsCompleted)
        {
            writer = Task.Run(WriteWaiting);
        }
    }

    /// <summary>What can't be written now holds up no other file. It is tried again with the next text, or at the end.</summary>
    private void WriteWaiting()
    {
        var tried = new HashSet<Lazy<string>>();
        while (true)
        {
            string name;
            Lazy<string> text;
            lock (gate)
            {
                (name, text) = waiting.FirstOrDefault(file => !tried.Contains(file.Value));
                if (text == null)
                {
                    writer = Task.CompletedTask; // who comes now must not rely on this one
                    return;
                }
            }

            tried.Add(text);
            try
            {
                WriteFile(PathOf(name), text.Value);
            }
            catch (Exception problem) // also of those who put the text together
            {
                Log.Write($"{name} can't be written: {problem.Message}");
                continue;
            }

            lock (gate)
            {
                if (ReferenceEquals(waiting[name], text))
                {
                    waiting.Remove(name);
                }
            }
        }
    }

    private void WriteFile(string path, string text)
    {
        string fresh = path + ".new";
        using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(encoding.GetBytes(text));
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
        {
            File.Move(path, path + ".last", overwrite: true);
        }

        File.Move(fresh, path, overwrite: true);
        FolderFlush.Flush(folder);
    }

    private string PathOf(string name) => name.AsSpan().ContainsAny('/', '\\') || name is "" or "." or ".."
        ? throw new ArgumentException($"'{name}' is no file name.")
        : Path.Combine(folder, name);
}
