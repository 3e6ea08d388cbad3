/*
 * Exercises FileStore against real files: writes are queued by name, Flush puts them on disk and
 * reports whether all succeeded, and Read returns the newest usable version. The tests provoke
 * failures with blocking directories, corrupt bytes and locked files. A second FileStore on the
 * same folder proves what reached the disk, as it shares no memory with the first.
 */
using System.Runtime.ExceptionServices;

namespace Engine.Tests;

public sealed class StorageTests
{
    [Fact]
    public void FailedWriteIsRetried()
    {
        using var folder = new TemporaryFolder();
        string blocked = Path.Combine(folder.Path, "game.new");
        // A directory with this name makes the store's write of "game" fail until it is deleted.
        Directory.CreateDirectory(blocked);
        var store = new FileStore(folder.Path);
        store.Write("game", "1");
        Assert.False(store.Flush());
        // The failed value stays readable from the store although it is not on disk.
        Assert.Equal("1", store.Read("game"));

        Directory.Delete(blocked);
        store.Write("other", "2");
        // Only "other" was written since the failure, so this flush must also carry the pending
        // "game".
        Assert.True(store.Flush());
        Assert.Equal("1", new FileStore(folder.Path).Read("game"));
    }

    [Fact]
    public void FailedWriteDoesNotBlockOtherFiles()
    {
        using var folder = new TemporaryFolder();
        Directory.CreateDirectory(Path.Combine(folder.Path, "blocked.new"));
        var store = new FileStore(folder.Path);
        store.Write("blocked", "1");
        // The callback's exception must not escape Write or Flush; it only makes Flush return
        // false.
        store.Write("faulty", () => throw new InvalidOperationException("broken"));
        store.Write("game", "2");
        Assert.False(store.Flush());
        Assert.Equal("2", new FileStore(folder.Path).Read("game"));
    }

    [Fact]
    public void InvalidUtf8FallsBackToThePreviousVersion()
    {
        using var folder = new TemporaryFolder();
        var store = new FileStore(folder.Path);
        store.Write("game", "1");
        store.Flush();
        store.Write("game", "2");
        store.Flush();
        // The byte 0xFF can't occur in valid UTF-8, so the read must reject the file and return
        // the backup, "1".
        File.WriteAllBytes(Path.Combine(folder.Path, "game"), [0xFF, 0xFE, 0xFD]);
        Assert.Equal("1", store.Read("game"));

        // The next write must replace the corrupt file and keep the good backup.
        store.Write("game", "3");
        store.Flush();
        Assert.Equal(("3", "1"), (store.Read("game"), store.ReadPrevious("game")));
    }

    [Fact]
    public void AnUnreadableFileIsNeitherTakenForAbsentNorOverwritten()
    {
        using var folder = new TemporaryFolder();
        string path = Path.Combine(folder.Path, "game");
        File.WriteAllText(path, "progress");
        var store = new FileStore(folder.Path);
        using (File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Contains(path, Assert.Throws<UserFacingException>(() => store.Read("game")).Message);
        }

        // The lock is already released here, so the store has to remember the failed read and
        // refuse both the write and the delete.
        store.Write("game", "new game");
        store.Delete("game");
        store.Flush();
        Assert.Equal("progress", File.ReadAllText(path));
    }

    [Fact]
    public void AFileThatIsHeldOnlyBrieflyIsRead()
    {
        using var folder = new TemporaryFolder();
        string path = Path.Combine(folder.Path, "game");
        File.WriteAllText(path, "progress");
        var held = File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        int reader = Environment.CurrentManagedThreadId;
        // First-chance events are raised before any catch block runs, so the file is released
        // between the failed attempt and the retry, without relying on timing.
        AppDomain.CurrentDomain.FirstChanceException += ReleaseAfterFailedAttempt;
        Assert.Equal("progress", new FileStore(folder.Path).Read("game"));
        AppDomain.CurrentDomain.FirstChanceException -= ReleaseAfterFailedAttempt;

        void ReleaseAfterFailedAttempt(object? sender, FirstChanceExceptionEventArgs args)
        {
            // The event covers the whole process, so exceptions from other threads are filtered
            // out.
            if (args.Exception is IOException && Environment.CurrentManagedThreadId == reader)
            {
                held.Dispose();
            }
        }
    }

    [Theory]
    [InlineData("../game")]
    [InlineData("a\\b")]
    [InlineData("..")]
    [InlineData("")]
    public void NamesThatEscapeTheFolderAreRejected(string name)
    {
        using var folder = new TemporaryFolder();
        var store = new FileStore(folder.Path);
        Assert.Throws<ArgumentException>(() => store.Write(name, "1"));
        Assert.Throws<ArgumentException>(() => store.Read(name));
    }
}
