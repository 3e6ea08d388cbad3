using Game.Integration;

namespace OmbreluxSocial;

/// <summary>A request with an id, which is its creation time in Unix milliseconds.</summary>
public class SocialBaseData : SessionRecord
{
    public long requestId = Utils.Timestamp();
}
