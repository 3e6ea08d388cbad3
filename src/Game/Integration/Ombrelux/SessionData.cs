namespace Game;

/// <summary>The time from when the player looks at the game until he looks away.</summary>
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
