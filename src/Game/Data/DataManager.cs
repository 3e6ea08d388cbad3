using Engine;

namespace Game;

/// <summary>Owns the saved game. Features take their section from it, change it in place and save after what matters.</summary>
public sealed class DataManager : Singleton<DataManager>
{
    public const string APP_VERSION_KEY = "app_version";
    public const string FIRST_OPEN_KEY = "first_open";
    public const string SAFE_TO_REGULAR_BACKUP = "safe_to_regular_backup";
    public const string OMBRELUX_STORAGE_MIGRATION_KEY = "ombrelux_storage_migration_done";
    public const string OMBRELUX_STORAGE_BACKUP_KEY = "ombrelux_storage_backup";

    /// <summary>A document that could not be read, kept for whoever can mend it.</summary>
    public const string DAMAGED_STORAGE_KEY = "ombrelux_storage_damaged";

    private readonly Dictionary<Type, SaveableData> _sections = [];
    private VaskDB? _vaskDB;

    /// <summary>The whole saved game. Until <see cref="Init"/> it is a new one.</summary>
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

    /// <summary>The version that last started well. A text that is none counts as the running one.</summary>
    public static Version GetPastVersion() =>
        Version.TryParse(Preferences.Get(APP_VERSION_KEY, ""), out var past) ? past : ApplicationVersion.Current;

    public static bool IsFirstInstallOrUpdate() => GetPastVersion() < ApplicationVersion.Current || IsFirstOpen();

    /// <summary>Load the game, whatever state it is in. Nothing leaves this as an error.</summary>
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

            isSafe &= Migrate(VaskDB.GetSaveableDatas());
            Save();
            SaveCurrentVersion();
        }
        catch (Exception problem)
        {
            Log.Write($"The saved game did not load well: {problem}");
            CrashReportIntegrationManager.Instance.InvokeCrashReportAction(() => CrashReportLogger.LogCustomException(problem));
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

    /// <summary>Keep a copy of the stored document, if it can be read.</summary>
    public void PerformBackup()
    {
        string stored = Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, "");
        if (VaskDB.CanRead(stored))
        {
            Preferences.Set(OMBRELUX_STORAGE_BACKUP_KEY, stored);
        }
    }

    public void DeleteAllBackup() => Preferences.Delete(OMBRELUX_STORAGE_BACKUP_KEY);

    /// <summary>Put the backup in the place of the stored document; the next start reads it.</summary>
    public void TestRecoverAll()
    {
        Preferences.Set(OmbreluxConstants.STORAGE_LOCAL, Preferences.Get(OMBRELUX_STORAGE_BACKUP_KEY, ""));
        Preferences.Flush();
    }

    /// <summary>A new game. The program has to be started again after it.</summary>
    public void ResetAllData()
    {
        VaskDB.GetSaveableDatas().ForEach(static section => section.CreateDefault());
        Save();
    }

    /// <summary>Let each section adapt what an older version saved. One that fails stays as it was and tries again next time.</summary>
    internal static bool Migrate(List<SaveableData> sections)
    {
        var pastVersion = GetPastVersion();
        VaskLogger.Log($"Past Application Version: {pastVersion}", LogCategoryType.Data);
        bool isWhole = true;
        foreach (var section in sections)
        {
            string versionKey = $"{APP_VERSION_KEY}_{section.DataKey}";
            var from = Version.TryParse(Preferences.Get(versionKey, ""), out var own) ? own : pastVersion;
            string before = SavedGameJson.Write(section);
            try
            {
                section.Migrate(from);
                Preferences.Delete(versionKey);
            }
            catch (Exception problem)
            {
                Log.Write($"{section.DataKey} can't be brought from version {from} to {ApplicationVersion.Text}: {problem.Message}");
                SavedGameJson.Fill(section, before);
                Preferences.Set(versionKey, from.ToString());
                isWhole = false;
            }
        }

        return isWhole;
    }

    private static void SaveCurrentVersion() => Preferences.Set(APP_VERSION_KEY, ApplicationVersion.Text);

    /// <summary>The sections' files of the oldest versions never came to this platform: there is nothing to move.</summary>
    private static void TryMigrateOmbreluxStorage()
    {
        if (IsFirstOpen() || IsOmbreluxStorageMigrated())
        {
            VaskLogger.Log(IsFirstOpen() ? "First time opening game no need to migrate!" : "Ombrelux storage already migrated!", LogCategoryType.Data);
        }

        SetOmbreluxMigration(1);
    }

    /// <summary>After a start that went well, or before a new version changes the document.</summary>
    private void TryPerformBackupDB()
    {
        if (IsSafeToRegularBackup() || IsFirstInstallOrUpdate())
        {
            PerformBackup();
        }
    }

    /// <returns>False if the stored document was damaged. It is kept, and the backup takes its place.</returns>
    private bool InitDB()
    {
        var result = Ombrelux.LoadStorage(VaskDB);
        _sections.Clear();
        if (result != StorageResult.Damaged)
        {
            return true;
        }

        Preferences.Set(DAMAGED_STORAGE_KEY, Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, ""));
        string backup = Preferences.Get(OMBRELUX_STORAGE_BACKUP_KEY, "");
        if (VaskDB.CanRead(backup))
        {
            SavedGameJson.Fill(VaskDB, backup);
            Log.Write("The saved game's backup is used.");
        }

        return false;
    }
}
