using System.Text.Json;
using Engine;
using Game.App;
using Game.Data;

namespace Game.Tools;

/// <summary>Notes what the player owns before each save is written, so that the start after a kill can be compared with it.</summary>
public sealed class SaveJournal
{
    private readonly string _path;
    private readonly int _version = Preferences.Get(OmbreluxConstants.STORAGE_VERSION, 0);
    private readonly Entry? _loaded;

    /// <summary>Create it before the game's first frame.</summary>
    public SaveJournal(string folder)
    {
        _path = Path.Combine(folder, "journal.log");

        // A kill can cut the last line short, and can drop a version whose number is then used again.
        string[] lines = File.Exists(_path) ? File.ReadAllText(_path).Split('\n')[..^1] : [];
        string? line = Array.FindLast(lines, line => line.StartsWith($"{{\"Version\":{_version},"));
        if (line == null && lines.Length > 0)
        {
            throw new InvalidOperationException($"The saved game has version {_version}, which is older than the last start or was never written.");
        }

        _loaded = line == null ? null : JsonSerializer.Deserialize<Entry>(line);
        Time.DateOffset = _loaded == null ? default : _loaded.Date - Time.UtcNow; // a headless clock starts anew in every process
        File.WriteAllText(_path + ".new", (line ?? JsonSerializer.Serialize(new Entry(_version, Time.UtcNow, []))) + "\n");
        File.Move(_path + ".new", _path, overwrite: true);
        DataManager.Saving += Append;
    }

    private static Dictionary<string, double> Holdings => new Ledger(DataManager.Instance.VaskDB).Read();

    /// <summary>Throws if the game reaches its home screen with less than the loaded save held, or with a negative balance.</summary>
    public IEnumerator<Wait> CheckStart(Action<string> report)
    {
        yield return Wait.Until(AutoPlayer.IsAtHome);
        var saved = _loaded?.Holdings ?? [];
        var now = Holdings;
        var problems = Ledger.Gains(now.Where(entry => saved.ContainsKey(entry.Key)).ToDictionary(), saved)
            .Concat(now.Keys.Where(name => Ledger.IsBalance(name) && !(now[name] >= 0)))
            .Select(name => $"{name} was {saved.GetValueOrDefault(name)} and is {now[name]}")
            .ToList();
        report(problems.Count == 0 ? $"audit=passed version={_version}" : throw new InvalidOperationException($"After the start, {string.Join("; ", problems)}."));
    }

    private void Append(int version) => File.AppendAllText(_path, JsonSerializer.Serialize(new Entry(version, Time.UtcNow, Holdings)) + "\n");

    private sealed record Entry(int Version, DateTimeOffset Date, Dictionary<string, double> Holdings);
}
