/*
 * Data of the leaderboard requests and answers. The nested records and lists start out empty
 * instead of null, so a container made for a null answer can be merged like any other.
 */
namespace OmbreluxSocial;

public sealed class LeaderboardContainer
{
    public string? country;
    public LeaderboardRecords global = new();
    public LeaderboardRecords local = new();
}

public sealed class LeaderboardRecords
{
    /// <summary>In Unix seconds; not 0 on a scheduled board.</summary>
    public long next;
    public List<BoardPlayer> records = [];
}

internal class LeaderboardRequest(int id) : SocialBaseData
{
    public int leaderboardId = id;
}

internal sealed class LeaderboardPlayerRequest(int id, int value, string kind) : LeaderboardRequest(id)
{
    public int score = value;
    public string operation = kind;
}
