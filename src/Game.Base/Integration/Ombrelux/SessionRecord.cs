namespace Game.Integration;

/// <summary>A record for the publisher whose common fields describe the current session.</summary>
public class SessionRecord : BaseData
{
    public SessionRecord() => FillBaseData(OmbreluxCore.Instance?.GetCurrentSession().start_time ?? 0);
}
