/*
 * Holds the bodies of the cloud save requests and the download reply; the requests inherit session
 * fields filled by SessionRecord's constructor.
 */
namespace Game.Integration;

public sealed class StorageDownloadRequest : SessionRecord
{
    public string client_id = "";
    public int version;
}

public sealed class StorageDownloadResponse
{
    public int version;
    public string? storage_data;
}

public sealed class StorageUploadRequest : SessionRecord
{
    public int version;
    public string storage_data = "";
}
