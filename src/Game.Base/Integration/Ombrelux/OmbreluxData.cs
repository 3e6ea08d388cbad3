namespace Game.Integration;

/// <summary>The envelope around a request payload.</summary>
public sealed class OmbreluxData
{
    public string data = "";
    public long current_session_id;
    public bool is_offline;
    public bool is_fail;
}
