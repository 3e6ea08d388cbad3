/*
 * RequestStorage registers this object as the cloud save of DataManager and starts the save
 * download and the gift request side by side. IsRequestDone turns true when both have ended, or at
 * once if they are skipped. A successful download is kept in _response and offered through
 * Downloaded, and OnGameLoaded later starts the gift popups.
 */
using Engine;
using Game.Data;
using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>Downloads the publisher's copy of the saved game once per start, and uploads every change.</summary>
public sealed class OmbreluxStorageManager : ICloudSave
{
    private const string Tag = "OMBRELUX-StorageManager";

    private static readonly PerHost<OmbreluxStorageManager> _instance = new(static () => new OmbreluxStorageManager());

    private readonly StorageOps _storageOps = new();
    private StorageDownloadResponse? _response;
    private bool _isStorageRequestDone;

    private OmbreluxStorageManager()
    {
    }

    /// <summary>True once the cloud save and gift requests have finished, failed or been skipped.</summary>
    public bool IsRequestDone => _isStorageRequestDone && Collectibles.IsRequestDone;

    public CollectibleOps Collectibles { get; } = new();

    /// <summary>
    /// Null until a download succeeds, and still null after a failed or skipped one. A response
    /// without a document gives an empty string instead of null.
    /// </summary>
    public (int Version, string Document)? Downloaded => _response == null ? null : (_response.version, _response.storage_data ?? "");

    public static OmbreluxStorageManager GetInstance() => _instance.Value;

    /// <summary>Requests the cloud save. Call it before <see cref="DataManager.Init"/>.</summary>
    public void RequestStorage()
    {
        // Depends on the open response, so call this after the SDK has started. A missing core
        // also leads to the skip branch.
        if (OmbreluxCore.Instance is { OpenResponse.IsStorageRemoteEnabled: true } && ServiceSettings.Current.StorageHost != "")
        {
            var data = DataManager.Instance;
            data.CloudSave = this;
            Host.Current.Run(_storageOps.StorageDownload(data.File.VersionToBeat, OnDownloaded, OnDownloadFailed));
            Host.Current.Run(Collectibles.GetCollectibles());
        }
        else
        {
            _isStorageRequestDone = true;
            Collectibles.SkipRequest();
        }
    }

    public void OnGameLoaded(bool isRestored)
    {
        if (isRestored)
        {
            Ombrelux.Event("storage_restored", -1, Params.New().CustomString(JsonConvert.SerializeObject(_response)));
        }

        // Gifts modify the saved game, so they are offered only once it has loaded.
        Collectibles.ShowNextCollectiblePopUp();
    }

    public void Upload(int version, string document) => Host.Current.Run(_storageOps.StorageUpload(version, document));

    private void OnDownloaded(StorageDownloadResponse response)
    {
        // Stored before the flag is set, so whoever sees the request as done can already read
        // Downloaded.
        _response = response;
        _isStorageRequestDone = true;
    }

    private void OnDownloadFailed(string error)
    {
        _isStorageRequestDone = true;
        OmbreluxLog.LogError(Tag, "Failed to download storage due to: " + error);
    }
}
