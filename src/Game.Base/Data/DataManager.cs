using Engine;
using Game.Core;
using Game.Integration;

namespace Game.Data;

/// <summary>Owns the saved game. Features modify their section in place and call <see cref="Save"/> after important changes.</summary>
public sealed class DataManager : Singleton<DataManager>
{
    public const string APP_VERSION_KEY = "app_version";
    public const string FIRST_OPEN_KEY = "first_open";
    public const string SAFE_TO_REGULAR_BACKUP = "safe_to_regular_backup";
    public const string OMBRELUX_STORAGE_MIGRATION_KEY = "ombrelux_storage_migration_done";
    public const string OMBRELUX_STORAGE_BACKUP_KEY = "ombrelux_storage_backup";

    /// <summary>Preference key under which a corrupt save is kept for manual recovery.</summary>
    public const string DAMAGED_STORAGE_KEY = "ombrelux_storage_damaged";

    /// <summary>Preference key under which the local save is kept when a cloud save replaces it.</summary>
    public const string REPLACED_STORAGE_KEY = "ombrelux_storage_replaced";

    private readonly Dictionary<Type, SaveableData> _sections = [];
    private VaskDB? _vaskDB;

    /// <summary>The save root. Holds new-game defaults until <see cref="Init"/>.</summary>
    public VaskDB VaskDB => _vaskDB ??= new();

    public static bool IsFirstOpen() => Preferences.Get(FIRST_OPEN_KEY, 1) == 1;

    public static void SetFirstOpen(int value) => Preferences.Set(FIRST_OPEN_KEY, value);

    public static bool IsSafeToRegularBackup() => Preferences.Get(SAFE_TO_REGULAR_BACKUP, 0) == 1;

    public static void SetSafeToRegularBackup(int value)
    {
        Preferences.Set(SAFE_TO_REGULAR_BACKUP, value);
        VaskLogger.Log($"Safe to do regular backup: {IsSafeToRegularBackup()}", LogCategoryType.Data);
    }

    public static bool IsOmbreluxStorageMigrated() => Preferences.Get(OMBRELUX_STORAGE_MIGRATION_KEY, 0) == 1;

    public static void SetOmbreluxMigration(int value) => Preferences.Set(OMBRELUX_STORAGE_MIGRATION_KEY, value);

    /// <summary>Returns the version of the last successful start, or the current version if none is stored.</summary>
    public static Version GetPastVersion() =>
        Version.TryParse(Preferences.Get(APP_VERSION_KEY, ""), out var past) ? past : ApplicationVersion.Current;

    public static bool IsFirstInstallOrUpdate() => GetPastVersion() < ApplicationVersion.Current || IsFirstOpen();

    /// <summary>Loads, backs up and migrates the saved game. Load errors are logged, not thrown.</summary>
    public void Init()
    {
        VaskLogger.Log("Application Version: " + ApplicationVersion.Text, LogCategoryType.App);
        VaskLogger.Log($"Safe to do regular backup: {IsSafeToRegularBackup()}", LogCategoryType.Data);
        VaskLogger.Log($"First open: {IsFirstOpen()}", LogCategoryType.Data);

        bool isSafe = false;
        try
        {
            TryMigrateOmbreluxStorage();
            isSafe = InitDB();
            if (isSafe)
            {
                TryPerformBackupDB();
            }

            VaskDB.Repair();
            isSafe &= Migrate(VaskDB.GetSaveableDatas());
            Save();
            SaveCurrentVersion();
        }
        catch (Exception exception)
        {
            isSafe = false;
            Log.Write($"Failed to load the saved game: {exception}");
            CrashReportIntegrationManager.Instance.InvokeCrashReportAction(() => CrashReportLogger.LogCustomException(exception));
        }

        SetSafeToRegularBackup(isSafe ? 1 : 0);
        SetFirstOpen(0);
        Preferences.Flush();
    }

    public void Save() => Ombrelux.SaveStorage();

    /// <exception cref="InvalidOperationException">The saved game has no such section.</exception>
    public T GetSaveableData<T>()
        where T : SaveableData
    {
        if (!_sections.TryGetValue(typeof(T), out var section))
        {
            section = VaskDB.GetSaveableDatas().Find(data => data is T) ??
                throw new InvalidOperationException($"{typeof(T).FullName} data couldn't find on list!");
            _sections[typeof(T)] = section;
        }

        return (T)section;
    }

    /// <summary>Backs up the stored save unless it is corrupt.</summary>
    public void PerformBackup()
    {
        string stored = Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, "");
        if (VaskDB.CanRead(stored))
        {
            Preferences.Set(OMBRELUX_STORAGE_BACKUP_KEY, stored);
        }
    }

    public void DeleteAllBackup() => Preferences.Delete(OMBRELUX_STORAGE_BACKUP_KEY);

    /// <summary>Overwrites the stored save with the backup. Takes effect on the next start.</summary>
    public void TestRecoverAll()
    {
        Preferences.Set(OmbreluxConstants.STORAGE_LOCAL, Preferences.Get(OMBRELUX_STORAGE_BACKUP_KEY, ""));
        Preferences.Flush();
    }

    /// <summary>Resets to a new game. Requires a restart afterwards.</summary>
    public void ResetAllData()
    {
        VaskDB.GetSaveableDatas().ForEach(static section => section.CreateDefault());
        Save();
    }

    /// <summary>The game that a load would recover from a corrupt or empty document.</summary>
    internal static VaskDB Recover(string stored)
    {
        var game = new VaskDB();
        SavedGameSalvage.Restore(game, stored, FindBestCopy() ?? "");
        return game;
    }

    /// <summary>Migrates each section. A section that throws is rolled back and retried on the next start.</summary>
    internal static bool Migrate(List<SaveableData> sections)
    {
        var pastVersion = GetPastVersion();
        VaskLogger.Log($"Past Application Version: {pastVersion}", LogCategoryType.Data);
        bool succeeded = true;
        foreach (var section in sections)
        {
            string versionKey = $"{APP_VERSION_KEY}_{section.DataKey}";
            var from = Version.TryParse(Preferences.Get(versionKey, ""), out var sectionVersion) ? sectionVersion : pastVersion;
            string before = SavedGameJson.Write(section);
            try
            {
                section.Migrate(from);
                Preferences.Delete(versionKey);
            }
            catch (Exception exception)
            {
                Log.Write($"Failed to migrate {section.DataKey} from version {from} to {ApplicationVersion.Text}: {exception.Message}");
                CrashReportIntegrationManager.Instance.InvokeCrashReportAction(() => CrashReportLogger.LogCustomException(exception));
                SavedGameJson.Populate(section, before);
                Preferences.Set(versionKey, from.ToString());
                succeeded = false;
            }
        }

        return succeeded;
    }

    private static void SaveCurrentVersion() => Preferences.Set(APP_VERSION_KEY, ApplicationVersion.Text);

    /// <summary>Only sets the flag: the legacy per-section files never existed on this platform.</summary>
    private static void TryMigrateOmbreluxStorage()
    {
        if (IsFirstOpen() || IsOmbreluxStorageMigrated())
        {
            VaskLogger.Log(IsFirstOpen() ? "First time opening game no need to migrate!" : "Ombrelux storage already migrated!", LogCategoryType.Data);
        }

        SetOmbreluxMigration(1);
    }

    /// <summary>The previous file is one save behind; the backup is as old as the last start.</summary>
    private static string? FindBestCopy() => new[]
    {
        Preferences.GetPrevious(OmbreluxConstants.STORAGE_LOCAL, ""),
        Preferences.Get(OMBRELUX_STORAGE_BACKUP_KEY, ""),
        Preferences.GetPrevious(OMBRELUX_STORAGE_BACKUP_KEY, ""),
    }.FirstOrDefault(static copy => copy != "" && VaskDB.CanRead(copy));

    /// <summary>Backs up after a clean start, or before a new version migrates the save.</summary>
    private void TryPerformBackupDB()
    {
        if (IsSafeToRegularBackup() || IsFirstInstallOrUpdate())
        {
            PerformBackup();
        }
    }

    /// <returns>False if the save was corrupt or incomplete. In that case it is set aside and completed from the best good copy.</returns>
    private bool InitDB()
    {
        string stored = Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, "");
        var result = Ombrelux.LoadStorage(VaskDB);
        _sections.Clear();
        var sections = result == StorageResult.Loaded ? VaskDB.FindFilledSections(stored) : [];
        if (result == StorageResult.AlreadyLoaded || sections.Count >= VaskDB.GetSaveableDatas().Count)
        {
            return true;
        }

        // A section that no copy has either is new in this version.
        string? copy = FindBestCopy();
        if (result != StorageResult.Corrupt && (copy == null || sections.IsSupersetOf(VaskDB.FindFilledSections(copy))))
        {
            return true;
        }

        Preferences.Set(DAMAGED_STORAGE_KEY, stored);
        SavedGameSalvage.Restore(VaskDB, stored, copy ?? "");
        Log.Write(copy == null ? "Kept the readable parts of the saved game." : "Restored the saved game from its backup.");
        return false;
    }
}
