using Game.Integration;

namespace OmbreluxSocial;

/// <summary>The publisher's common request fields, filled from the current session.</summary>
public class SessionRequest : BaseData
{
    public SessionRequest() => FillBaseData(OmbreluxCore.Instance?.GetCurrentSession().start_time ?? 0);
}

/// <summary>A request with an id, which is its creation time in Unix milliseconds.</summary>
public class SocialBaseData : SessionRequest
{
    public long requestId = Utils.Timestamp();
}
