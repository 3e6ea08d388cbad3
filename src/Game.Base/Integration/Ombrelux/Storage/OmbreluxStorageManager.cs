using Engine;
using Game.Data;
using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>
/// Stores the saved game as JSON, with a version that increases on every change.
/// When cloud saves are enabled, the copy with the higher version wins.
/// </summary>
public sealed class OmbreluxStorageManager
{
    private const string Tag = "OMBRELUX-StorageManager";

    /// <summary>Set from the loss of the version number until the service has answered a download.</summary>
    private const string VersionLostKey = "ombrelux_storage_version_lost";

    private const float DefaultSaveInterval = 30;
    private const float MinSaveInterval = 1;

    private static readonly PerHost<OmbreluxStorageManager> _instance = new(static () => new OmbreluxStorageManager());

    private readonly StorageOps _storageOps = new();
    private IOmbreluxStorage? _modelReference;
    private string _storageData = Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, "");
    private int _version = Preferences.Get(OmbreluxConstants.STORAGE_VERSION, 0);
    private bool _isStorageRequestDone;

    private OmbreluxStorageManager()
    {
        if (_version < 1)
        {
            // Only the version number is lost: a stored game still counts, and must not lose to an older cloud save.
            if (_storageData != "")
            {
                Preferences.Set(VersionLostKey, 1);
            }

            _version = Math.Max(Preferences.GetPrevious(OmbreluxConstants.STORAGE_VERSION, 0), _storageData == "" ? 0 : 1);
            Preferences.Set(OmbreluxConstants.STORAGE_VERSION, _version);
        }
    }

    /// <summary>True once the save root has been populated and autosave has started.</summary>
    public bool IsStorageLoaded { get; private set; }

    /// <summary>True once the cloud save and gift requests have finished, failed or been skipped.</summary>
    public bool IsRequestDone => _isStorageRequestDone && Collectibles.IsRequestDone;

    /// <summary>Raised with the new version just before a changed game is written.</summary>
    public Action<int>? Saving { get; set; }

    public CollectibleOps Collectibles { get; } = new();

    internal IOmbreluxStorage? Model => _modelReference;

    private static bool IsRemoteEnabled => OmbreluxCore.Instance?.OpenResponse.IsStorageRemoteEnabled ?? false;

    public static OmbreluxStorageManager GetInstance() => _instance.Value;

    /// <summary>Requests the cloud save. Call before <see cref="LoadStorage"/>.</summary>
    public void RequestStorage()
    {
        if (IsRemoteEnabled && ServiceSettings.Current.StorageHost != "")
        {
            int localVersion = VaskDB.CanRead(_storageData) ? _version : 0; // version 0 lets a valid cloud save replace a corrupt local one
            Host.Current.Run(_storageOps.StorageDownload(localVersion, response => ApplyServerCopy(response, localVersion), OnDownloadFailed));
            Host.Current.Run(Collectibles.GetCollectibles());
        }
        else
        {
            _isStorageRequestDone = true;
            Collectibles.SkipRequest();
        }
    }

    public StorageResult LoadStorage(IOmbreluxStorage model)
    {
        if (IsStorageLoaded)
        {
            OmbreluxLog.LogError(Tag, "Storage is already loaded!");
            return StorageResult.AlreadyLoaded;
        }

        _modelReference = model;
        var result = PopulateModel(model);
        IsStorageLoaded = true;
        Collectibles.ShowNextCollectiblePopUp();
        float interval = RemoteConfig.GetFloat("storage_save_interval_seconds", DefaultSaveInterval);
        Host.Current.Run(SavePeriodically(MathF.Max(interval, MinSaveInterval)));
        return result;
    }

    /// <summary>Saves the game if it has changed.</summary>
    public void SaveStorage()
    {
        if (_modelReference == null)
        {
            OmbreluxLog.LogError(Tag, "Storage not loaded yet!");
            return;
        }

        string text = SavedGameJson.Write(_modelReference);
        if (text == _storageData)
        {
            OmbreluxLog.Log(Tag, "No changes to save!");
            return;
        }

        int version = _version < int.MaxValue ? _version + 1 : _version;
        Saving?.Invoke(version);
        Persist(text, version);
        if (IsRemoteEnabled && ServiceSettings.Current.StorageHost != "")
        {
            Host.Current.Run(_storageOps.StorageUpload(_version, text));
        }
    }

    private StorageResult PopulateModel(IOmbreluxStorage model)
    {
        if (_storageData == "")
        {
            OmbreluxLog.Log(Tag, "No valid storage data available to initialize the model.");
            return StorageResult.NotFound;
        }

        try
        {
            SavedGameJson.Populate(model, _storageData);
            return StorageResult.Loaded;
        }
        catch (JsonException exception)
        {
            OmbreluxLog.LogError(Tag, $"Storage json can't be parsed! {exception.Message}", isCritical: true);
            return StorageResult.Corrupt;
        }
    }

    private void Persist(string text, int version)
    {
        (_storageData, _version) = (text, version);
        Preferences.Set(OmbreluxConstants.STORAGE_VERSION, version);
        Preferences.Set(OmbreluxConstants.STORAGE_LOCAL, text);
        Preferences.Flush();
    }

    private IEnumerator<Wait> SavePeriodically(float interval)
    {
        while (true)
        {
            yield return Wait.RealSeconds(interval);
            Ombrelux.SaveStorage();
        }
    }

    private void ApplyServerCopy(StorageDownloadResponse response, int localVersion)
    {
        _isStorageRequestDone = true;
        bool isVersionKnown = localVersion > 0 && !Preferences.Has(VersionLostKey);
        Preferences.Delete(VersionLostKey);
        if (response.version <= localVersion)
        {
            OmbreluxLog.Log(Tag, response.version == localVersion ? "Storage in sync." : "Storage is out of sync.");
            return;
        }

        try
        {
            if (WouldLoseProgress(VaskDB.Read(response.storage_data ?? ""), isVersionKnown))
            {
                OmbreluxLog.LogError(Tag, "The cloud save is empty or outdated; keeping the local save.");
                _version = Math.Max(_version, response.version); // or the refused save would win at the next start
                Preferences.Set(OmbreluxConstants.STORAGE_VERSION, _version);
                return;
            }
        }
        catch (JsonException exception)
        {
            OmbreluxLog.LogError(Tag, $"The cloud save is corrupt; keeping the local save: {exception.Message}");
            return;
        }

        Ombrelux.Event("storage_restored", -1, Params.New().CustomString(JsonConvert.SerializeObject(response)));
        if (localVersion < _version)
        {
            OmbreluxLog.LogError(Tag, "The local save is corrupt; replacing it with the cloud save.");
        }

        Preferences.Set(localVersion < _version ? DataManager.DAMAGED_STORAGE_KEY : DataManager.REPLACED_STORAGE_KEY, _storageData);
        Persist(response.storage_data!, Math.Max(response.version, _version));
    }

    /// <summary>A damaged local save has no version to go by, so the cloud save must be as far along as what can be recovered here.</summary>
    private bool WouldLoseProgress(VaskDB cloud, bool isVersionKnown) => isVersionKnown
        ? cloud.LevelData.IsTutorialLevel() && !VaskDB.Read(_storageData).LevelData.IsTutorialLevel()
        : cloud.LevelData.globalLevelIndex < DataManager.Recover(_storageData).LevelData.globalLevelIndex;

    private void OnDownloadFailed(string error)
    {
        _isStorageRequestDone = true;
        OmbreluxLog.LogError(Tag, "Failed to download storage due to: " + error);
    }
}
