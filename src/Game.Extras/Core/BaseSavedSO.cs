/*
 * Keeps one data object in memory and mirrors it as JSON in the host's store under dataKey. Init
 * must run first to load the stored text; with none, it has the subclass fill in defaults and
 * saves them. Later changes to data reach the store only through Save. The backup methods copy
 * stored text between two keys and never touch data.
 */
using Engine;
using Game.Core;
using Game.Data;
using Newtonsoft.Json;

namespace Game.Extras;

/// <summary>Base class for data stored in its own file, separate from the saved game.</summary>
public abstract class BaseSavedSO<T>(string dataKey)
    where T : class, new()
{
    public T data = new();

    private static IStore Store => Host.Current.Options.Store;

    public static string GetBackupKey(string dataKey) => dataKey + "_backup";

    /// <summary>Loads the file, or creates it with default data.</summary>
    public void Init()
    {
        if (Store.Read(dataKey) is { } text)
        {
            Read(text);
            return;
        }

        LogMessage(dataKey + " Not found in file system");
        ResetData();
        LogMessage(dataKey + " created");
    }

    public void Save() => Store.Write(dataKey, SavedGameJson.Write(data));

    public void SaveBackup()
    {
        if (Store.Read(GetBackupKey(dataKey)) == null)
        {
            LogMessage(GetBackupKey(dataKey) + " backup file created");
        }

        // Copies the last saved text, so call Save first if unsaved changes in data should be
        // included.
        Store.Write(GetBackupKey(dataKey), Store.Read(dataKey) ?? "");
        LogMessage(GetBackupKey(dataKey) + " file backup operation completed");
    }

    public void RecoverFromBackup()
    {
        if (Store.Read(GetBackupKey(dataKey)) is { } backup)
        {
            // Changes only the store; data keeps its old values until Init reads the recovered
            // text.
            Store.Write(dataKey, backup);
            LogMessage($"{dataKey} recovered from {GetBackupKey(dataKey)} created");
        }
    }

    public void DeleteBackup() => Store.Delete(GetBackupKey(dataKey));

    public abstract void Migrate(Version pastVersion);

    public abstract void InjectDefaultData();

    public virtual void ResetData()
    {
        // Works on the existing data object, so fields that the subclass does not set keep their
        // values.
        InjectDefaultData();
        Save();
    }

    private static void LogMessage(string line) => VaskLogger.Log(line, LogCategoryType.Data);

    /// <summary>If the file is corrupt, keeps the current data and leaves the file untouched until the next save.</summary>
    private void Read(string text)
    {
        try
        {
            // Filled separately and assigned last, so a parse that fails halfway cannot leave data
            // partly overwritten.
            var read = new T();
            SavedGameJson.Populate(read, text);
            ValueRepair.RepairSaved(read, new RepairLog(dataKey));
            data = read;
        }
        catch (JsonException exception)
        {
            Log.Write($"{dataKey} is corrupt and was ignored: {exception.Message}");
        }
    }
}
