using System.Collections.Concurrent;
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

    /// <summary>Files whose last write failed, and files that must not be written because their content is unknown.</summary>
    private readonly HashSet<string> _failedNames = [], _unreadableNames = [];

    /// <summary>Damaged files that could not be moved aside, as in a read-only folder. They count as absent.</summary>
    private readonly ConcurrentDictionary<string, bool> _damagedPaths = [];
    private Task _writer = Task.CompletedTask;

    /// <exception cref="UserFacingException">The folder does not exist and cannot be created.</exception>
    public FileStore(string folder)
    {
        _folder = folder;
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception exception) when (FileRetry.IsFileError(exception))
        {
            throw new UserFacingException($"The folder {folder} for the saved game can't be created: check its permissions, or choose another with --data.", exception);
        }
    }

    public bool HasFailedWrites
    {
        get
        {
            lock (_gate)
            {
                return _failedNames.Count > 0;
            }
        }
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

        return ReadOrProtect(name, path) ?? ReadOrProtect(name, path + ".last");
    }

    public string? ReadPrevious(string name)
    {
        string path = PathOf(name);
        Flush();
        return ReadOrProtect(name, path + ".last");
    }

    public void Write(string name, string text) => Write(name, () => text);

    public void Write(string name, Func<string> text)
    {
        PathOf(name);
        lock (_gate)
        {
            if (!_unreadableNames.Contains(name))
            {
                _pending[name] = new(text);
                StartWriter();
            }
        }
    }

    public void Delete(string name)
    {
        string path = PathOf(name);
        Flush();
        lock (_gate)
        {
            _pending.Remove(name);
            _failedNames.Remove(name);
            if (_unreadableNames.Contains(name))
            {
                return;
            }
        }

        try
        {
            File.Delete(path);
            File.Delete(path + ".last");
        }
        catch (Exception exception) when (FileRetry.IsFileError(exception))
        {
            Log.Write($"Failed to delete {name}: {exception.Message}");
        }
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

    public void RetryFailedWrites()
    {
        lock (_gate)
        {
            StartWriter();
        }
    }

    private static byte[]? ReadBytes(string path)
    {
        try
        {
            return File.Exists(path) || IsListed(path) ? File.ReadAllBytes(path) : null; // the first exception takes 10 ms of the start
        }
        catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Unlike <see cref="File.Exists"/>, doesn't deny a file that is merely inaccessible.</summary>
    private static bool IsListed(string path) =>
        Path.GetDirectoryName(path) is { } folder && Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder, Path.GetFileName(path)).Any();

    /// <summary>If either version of a file is unreadable, the file is not written again: a write replaces both.</summary>
    private string? ReadOrProtect(string name, string path)
    {
        try
        {
            return ReadFile(path);
        }
        catch (UserFacingException)
        {
            lock (_gate)
            {
                _unreadableNames.Add(name);
            }

            throw;
        }
    }

    /// <returns>Null if the file is absent or damaged.</returns>
    private string? ReadFile(string path)
    {
        try
        {
            return !_damagedPaths.ContainsKey(path) && FileRetry.Run(() => ReadBytes(path), FileRetry.IsFileError) is { } bytes ? _encoding.GetString(bytes) : null;
        }
        catch (DecoderFallbackException exception)
        {
            Log.Write($"Failed to read {Path.GetFileName(path)}: {exception.Message}");
            QuarantineFile(path);
            return null;
        }
        catch (Exception exception) when (FileRetry.IsFileError(exception))
        {
            throw new UserFacingException(
                $"The file {path} can't be read and was left as it is: close any program that uses it, check its permissions, and start the game again.", exception);
        }
    }

    private static void Replace(string source, string target) => FileRetry.Run(
        () =>
        {
            File.Move(source, target, overwrite: true);
            return true;
        },
        FileRetry.IsFileError);

    private void QuarantineFile(string path)
    {
        try
        {
            if (File.Exists(path))
            {
                File.Move(path, path + ".damaged", overwrite: true);
            }
        }
        catch (Exception exception) when (FileRetry.IsFileError(exception))
        {
            _damagedPaths[path] = true;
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
                ReportFailure(name, exception);
                continue;
            }

            lock (_gate)
            {
                _failedNames.Remove(name);
                if (ReferenceEquals(_pending[name], text))
                {
                    _pending.Remove(name);
                }
            }
        }
    }

    /// <summary>Logs only the first of a row of failures, because retries would flood the log.</summary>
    private void ReportFailure(string name, Exception exception)
    {
        lock (_gate)
        {
            if (_failedNames.Add(name))
            {
                Log.Write($"Failed to write {name}: {exception.Message}");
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

        if (_damagedPaths.ContainsKey(path))
        {
            QuarantineFile(path); // a damaged file must not replace the good previous version
        }
        else if (File.Exists(path))
        {
            Replace(path, path + ".last");
            _damagedPaths.TryRemove(path + ".last", out _);
        }

        Replace(tempPath, path);
        _damagedPaths.TryRemove(path, out _);
        FolderFlush.Flush(_folder);
    }

    private string PathOf(string name) => name.AsSpan().ContainsAny('/', '\\') || name is "" or "." or ".."
        ? throw new ArgumentException($"'{name}' is not a valid file name.")
        : Path.Combine(_folder, name);
}
