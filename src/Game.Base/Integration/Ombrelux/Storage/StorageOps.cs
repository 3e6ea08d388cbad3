/*
 * Each coroutine builds a session record, sends it through PublisherRequests and waits for the
 * reply. A download ends in one of two callbacks, while an upload only logs its outcome. TryRead
 * turns a reply into an object or an error text, and the gift and dynamic event requests use it
 * too.
 */
using Engine;
using Game.Data;
using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>Cloud save download and upload requests.</summary>
internal sealed class StorageOps
{
    private const string Tag = "OMBRELUX-StorageOps";
    private const float UploadTimeout = 30;

    /// <summary>
    /// Read from the remote config on each use. A configured 0 becomes 1 and 500 becomes 60.
    /// </summary>
    public static int TimeoutSeconds => Math.Clamp(RemoteConfig.GetInt("storage_timeout", 10), 1, 60);

    public IEnumerator<Wait> StorageDownload(int version, Action<StorageDownloadResponse> onComplete, Action<string> onError)
    {
        var record = new StorageDownloadRequest { version = version };
        record.client_id = record.user_id;
        string address = ServiceSettings.Current.StorageHost + "/v3/storage/download";
        var webResponse = PublisherRequests.Send(HttpMethod.Post, address, JsonConvert.SerializeObject(record), TimeoutSeconds);
        yield return Wait.For(webResponse);
        // Exactly one callback runs for each finished request; OmbreluxStorageManager relies on
        // this to mark its download as done.
        if (TryRead<StorageDownloadResponse>(webResponse, out var response, out string error))
        {
            onComplete(response);
        }
        else
        {
            onError(error);
        }
    }

    public IEnumerator<Wait> StorageUpload(int version, string text)
    {
        var record = new StorageUploadRequest { version = version, storage_data = text };
        string address = ServiceSettings.Current.StorageHost + "/v3/storage/sync";
        var webResponse = PublisherRequests.Send(HttpMethod.Put, address, JsonConvert.SerializeObject(record), UploadTimeout);
        yield return Wait.For(webResponse);
        OmbreluxLog.Log(Tag, webResponse.IsSuccess ? webResponse.Text : webResponse.Failure ?? $"HTTP status {webResponse.Status} {webResponse.Text}");
    }

    internal static bool TryRead<T>(WebResponse webResponse, out T record, out string error)
        where T : class, new()
    {
        // Assigned up front so that the caller gets a non-null record even when the result is
        // false.
        record = new();
        error = "";
        if (!webResponse.IsSuccess)
        {
            error = webResponse.Failure ?? $"HTTP status {webResponse.Status}";
            return false;
        }

        try
        {
            // A body that reads as null is logged but still counts as success, and the caller gets
            // the empty record, such as a list with no items.
            if (SavedGameJson.Read<T>(webResponse.Text) is { } read)
            {
                record = read;
            }
            else
            {
                OmbreluxLog.LogError(Tag, "Response data is null");
            }

            return true;
        }
        catch (JsonException exception)
        {
            error = exception.Message;
            return false;
        }
    }
}
