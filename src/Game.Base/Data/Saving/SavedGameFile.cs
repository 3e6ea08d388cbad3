using Engine;
using Game.Core;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data;

/// <summary>
/// The saved game's text and version on this computer, and the one place that decides which copy of the game wins:
/// the server's if it is complete and has the higher version, otherwise the local one. What is lost or unreadable in the
/// local copy comes from the newest good one, which is the file before the last save or a backup.
/// </summary>
internal sealed class SavedGameFile
{
    /// <summary>Set from the loss of the version number until the service has sent its copy.</summary>
    private const string VersionLostKey = "ombrelux_storage_version_lost";

    private readonly Func<IOmbreluxStorage> _createGame;

    /// <param name="createGame">Creates a new game, to read a copy into.</param>
    public SavedGameFile(Func<IOmbreluxStorage> createGame)
    {
        _createGame = createGame;
        Document = Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, "");
        Version = Preferences.Get(OmbreluxConstants.STORAGE_VERSION, 0);
        if (Version < 1)
        {
            // Only the version number is lost: a stored game still counts, and must not lose to an older server copy.
            if (Document != "")
            {
                Preferences.Set(VersionLostKey, 1);
            }

            Version = Math.Max(Preferences.GetPrevious(OmbreluxConstants.STORAGE_VERSION, 0), Document == "" ? 0 : 1);
            Preferences.Set(OmbreluxConstants.STORAGE_VERSION, Version);
        }
    }

    public string Document { get; private set; }

    /// <summary>Increases with every change.</summary>
    public int Version { get; private set; }

    /// <summary>True once the backup has been put back: only a restart can load it, and this run must not replace it.</summary>
    public bool NeedsRestart { get; private set; }

    /// <summary>The version that the server's copy must exceed: 0 if the local copy is damaged or empty.</summary>
    public int VersionToBeat => Read(Document) == null ? 0 : Version;

    /// <summary>Replaces the local copy with the server's if that one wins. The replaced one is kept.</summary>
    public bool TryReplace(int version, string document)
    {
        int versionToBeat = VersionToBeat;
        bool isVersionKnown = versionToBeat > 0 && !Preferences.Has(VersionLostKey);
        Preferences.Delete(VersionLostKey);
        if (version <= versionToBeat)
        {
            VaskLogger.Log(version == versionToBeat ? "Storage in sync." : "Storage is out of sync.", LogCategoryType.Data);
            return false;
        }

        if (Read(document) is not { } copy)
        {
            Log.Write("The cloud save is damaged or empty; keeping the local save.");
            return false;
        }

        if (!isVersionKnown && IsBehindLocalCopy(copy))
        {
            Log.Write("The cloud save is outdated; keeping the local save.");
            Write(Document, Math.Max(version, Version)); // or the refused copy would win at the next start
            return false;
        }

        Preferences.Set(versionToBeat == 0 ? DataManager.DAMAGED_STORAGE_KEY : DataManager.REPLACED_STORAGE_KEY, Document);
        Write(SavedGameJson.Write(copy), Math.Max(version, Version)); // with every section, or the next load would take those it lacks from older copies
        return true;
    }

    /// <summary>Fills the game with the local copy, repaired if necessary.</summary>
    /// <returns>False if anything was damaged. The damaged copy is then kept.</returns>
    public bool Load(IOmbreluxStorage game)
    {
        var problems = Fill(game);
        if (problems.Count > 0)
        {
            problems.ForEach(new RepairLog("the saved game").Report);
            Preferences.Set(DataManager.DAMAGED_STORAGE_KEY, Document);
        }

        return problems.Count == 0;
    }

    public void Write(string document, int version)
    {
        (Document, Version) = (document, version);
        Preferences.Set(OmbreluxConstants.STORAGE_VERSION, version);
        Preferences.Set(OmbreluxConstants.STORAGE_LOCAL, document);
        Preferences.Flush();
    }

    public void BackUp() => Preferences.Set(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, Document);

    /// <summary>Replaces the game with its backup, if there is one.</summary>
    public void RestoreBackup()
    {
        if (Preferences.Get(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, "") is { Length: > 0 } backup)
        {
            Write(backup, Version);
            NeedsRestart = true;
        }
    }

    private static bool HasSection(JObject document, string name) => document.GetValue(name, StringComparison.OrdinalIgnoreCase) is JObject { HasValues: true };

    private static LevelData LevelDataOf(IOmbreluxStorage game) => game.GetSaveableDatas().OfType<LevelData>().First();

    /// <summary>A section that neither copy has is new in this version.</summary>
    private static JObject FindLostSections(IOmbreluxStorage game, JObject document, Lazy<JObject> goodCopy) => new(
        from section in SavedMember.Of(game.GetType())
        where !HasSection(document, section.Name) && HasSection(goodCopy.Value, section.Name)
        select goodCopy.Value.Property(section.Name, StringComparison.OrdinalIgnoreCase));

    /// <returns>Null if the copy is damaged or empty.</returns>
    private IOmbreluxStorage? Read(string copy)
    {
        try
        {
            var game = _createGame();
            var reader = new SavedGameReader();
            var document = SavedGameJson.ParseObject(copy);
            reader.Fill(game, document);
            return reader.Problems.Count == 0 && HasSection(document, nameof(PlayerData)) && HasSection(document, nameof(LevelData)) ? game : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Compares the progress, which is all that a local copy without a version has.</summary>
    private bool IsBehindLocalCopy(IOmbreluxStorage copy)
    {
        var local = _createGame();
        Fill(local);
        return LevelDataOf(copy).globalLevelIndex < LevelDataOf(local).globalLevelIndex;
    }

    /// <returns>What was damaged.</returns>
    private List<string> Fill(IOmbreluxStorage game)
    {
        var goodCopy = new Lazy<JObject>(FindGoodCopy);
        var reader = new SavedGameReader(goodCopy);
        JObject document;
        try
        {
            document = Document == "" ? [] : SavedGameJson.ParseObject(Document);
        }
        catch (JsonException exception)
        {
            reader.Problems.Add($"its json can't be parsed: {exception.Message}");
            document = goodCopy.Value.HasValues ? [] : SavedGameJson.ParseBeginning(Document);
        }

        reader.Fill(game, document);
        if (FindLostSections(game, document, goodCopy) is { HasValues: true } lost)
        {
            reader.Fill(game, lost);
            reader.Problems.Add($"{string.Join(", ", lost.Properties().Select(static section => section.Name))} was lost and now has its previous values");
        }

        return reader.Problems;
    }

    /// <summary>The previous file is one save behind; the backup is as old as the last start.</summary>
    /// <returns>An empty document if there is no good copy.</returns>
    private JObject FindGoodCopy() => new[]
    {
        Preferences.GetPrevious(OmbreluxConstants.STORAGE_LOCAL, ""),
        Preferences.Get(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, ""),
        Preferences.GetPrevious(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, ""),
    }.FirstOrDefault(copy => copy != "" && Read(copy) != null) is { } text ? SavedGameJson.ParseObject(text) : [];
}
