namespace Game.Integration;

/// <summary>One session, from gaining window focus to losing it.</summary>
public sealed class SessionData : BaseData
{
    public long start_time = Utils.Timestamp();
    public long end_time;

    public static SessionData Create()
    {
        var session = new SessionData();
        session.FillBaseData(session.start_time);
        return session;
    }
}
