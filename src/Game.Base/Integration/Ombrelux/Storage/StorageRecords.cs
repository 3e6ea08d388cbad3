namespace Game.Integration;

public sealed class StorageDownloadRequest : BaseData
{
    public string client_id = "";
    public int version;
}

public sealed class StorageDownloadResponse
{
    public int version;
    public string? storage_data;
}

public sealed class StorageUploadRequest : BaseData
{
    public int version;
    public string storage_data = "";
}
