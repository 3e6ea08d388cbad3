using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>
/// Owns the saved game. Features modify their section in place and call <see cref="Save"/> after important changes;
/// it is also saved periodically and when the window loses the focus.
/// </summary>
/// <param name="createRoot">Creates the save root with the defaults of a new game.</param>
public sealed class DataManager(Func<IOmbreluxStorage> createRoot) : Singleton<DataManager>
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

    private const float DefaultSaveInterval = 30, MinSaveInterval = 1;

    private static readonly HostEvent<Action<int>> _saving = new();

    private readonly Dictionary<Type, SaveableData> _sections = [];
    private IOmbreluxStorage? _root;
    private int _runningActions;

    /// <summary>Raised with the new version just before a changed game is written.</summary>
    public static event Action<int> Saving { add => _saving.Add(value); remove => _saving.Remove(value); }

    /// <summary>The save root. Holds new-game defaults until <see cref="Init"/>.</summary>
    public IOmbreluxStorage Root => _root ??= createRoot();

    public bool IsLoaded { get; private set; }

    /// <summary>Null if the publisher keeps no copy. Set it before <see cref="Init"/>.</summary>
    public ICloudSave? CloudSave { get; set; }

    internal SavedGameFile File => field ??= new(createRoot);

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
            if (isSafe && (IsSafeToRegularBackup() || IsFirstInstallOrUpdate()))
            {
                PerformBackup(); // after a clean start, or before a new version migrates the save
            }

            Root.GetSaveableDatas().ForEach(static section => section.RepairAll());
            isSafe &= Migrate(Root.GetSaveableDatas());
            Save();
            Preferences.Set(APP_VERSION_KEY, ApplicationVersion.Text);
        }
        catch (Exception exception)
        {
            isSafe = false;
            VaskLogger.LogException("Failed to load the saved game", exception);
        }

        SetSafeToRegularBackup(isSafe ? 1 : 0);
        SetFirstOpen(0);
        Preferences.Flush();
    }

    /// <summary>Runs an action and then saves, even if it throws. Until then nothing is written, so that a kill leaves all of its changes or none.</summary>
    public T SaveAfter<T>(Func<T> action)
    {
        _runningActions++;
        try
        {
            return action();
        }
        finally
        {
            _runningActions--;
            Save();
        }
    }

    /// <summary>Writes the game if it has changed. Inside <see cref="SaveAfter"/>, the outermost one does that at its end.</summary>
    public void Save()
    {
        if (_runningActions > 0)
        {
            return;
        }

        if (!IsLoaded)
        {
            Log.Write("Storage not loaded yet!"); // new-game defaults must not replace the player's game
            return;
        }

        string document = SavedGameJson.Write(Root);
        if (document == File.Document || File.NeedsRestart)
        {
            VaskLogger.Log("No changes to save!", LogCategoryType.Data);
            return;
        }

        int version = File.Version < int.MaxValue ? File.Version + 1 : File.Version;
        _saving.Listeners?.Invoke(version);
        File.Write(document, version);
        CloudSave?.Upload(version, document);
    }

    /// <exception cref="InvalidOperationException">The saved game has no such section.</exception>
    public T GetSaveableData<T>()
        where T : SaveableData
    {
        if (!_sections.TryGetValue(typeof(T), out var section))
        {
            section = Root.GetSaveableDatas().Find(static data => data is T) ??
                throw new InvalidOperationException($"{typeof(T).FullName} data couldn't find on list!");
            _sections[typeof(T)] = section;
        }

        return (T)section;
    }

    public void PerformBackup() => File.BackUp();

    /// <summary>Replaces the stored game with the backup, which the next start loads. Nothing more is saved until then.</summary>
    public void TestRecoverAll() => File.RestoreBackup();

    /// <summary>Resets to a new game. Requires a restart afterwards.</summary>
    public void ResetAllData()
    {
        Root.GetSaveableDatas().ForEach(static section => section.CreateDefault());
        Save();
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
                VaskLogger.LogException($"Failed to migrate {section.DataKey} from version {from} to {ApplicationVersion.Text}", exception);
                SavedGameJson.Populate(section, before);
                Preferences.Set(versionKey, from.ToString());
                succeeded = false;
            }
        }

        return succeeded;
    }

    protected override void OnDestroyed()
    {
        Desktop.FocusChanged -= SaveOnFocusLost;
        base.OnDestroyed();
    }

    /// <summary>Only sets the flag: the legacy per-section files never existed on this platform.</summary>
    private static void TryMigrateOmbreluxStorage()
    {
        if (IsFirstOpen() || IsOmbreluxStorageMigrated())
        {
            VaskLogger.Log(IsFirstOpen() ? "First time opening game no need to migrate!" : "Ombrelux storage already migrated!", LogCategoryType.Data);
        }

        SetOmbreluxMigration(1);
    }

    /// <returns>False if the stored game was damaged.</returns>
    private bool InitDB()
    {
        if (IsLoaded)
        {
            Log.Write("Storage is already loaded!");
            return true;
        }

        bool isRestored = CloudSave?.Downloaded is var (version, document) && File.TryReplace(version, document);
        bool isIntact = File.Load(Root);
        _sections.Clear();
        IsLoaded = true;
        CloudSave?.OnGameLoaded(isRestored);
        Desktop.FocusChanged += SaveOnFocusLost;
        RunWhileAlive(SavePeriodically());
        return isIntact;
    }

    private IEnumerator<Wait> SavePeriodically()
    {
        float interval = RemoteConfig.GetFloat("storage_save_interval_seconds", DefaultSaveInterval);
        while (true)
        {
            yield return Wait.RealSeconds(MathF.Max(interval, MinSaveInterval));
            Save();
        }
    }

    private void SaveOnFocusLost(bool hasFocus)
    {
        if (!hasFocus)
        {
            Save();
        }
    }
}
