namespace Game;

/// <summary>Asks for the server's copy of the saved game.</summary>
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

/// <summary>Brings the saved game to the server.</summary>
public sealed class StorageUploadRequest : BaseData
{
    public int version;
    public string storage_data = "";
}
