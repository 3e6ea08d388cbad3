/*
 * Builds the requests that Leaderboard sends and hands them to SocialTransport. The two calls that
 * answer with a single entry may pass on null, which Leaderboard copes with.
 */
namespace OmbreluxSocial;

/// <summary>The requests for one leaderboard.</summary>
internal static class LeaderboardOps
{
    /// <param name="operation">"set", or "incr" to add.</param>
    public static void UpdateScore(int leaderboardId, string operation, int score, Action<BoardPlayer?> onResponse, Action<string>? onError) =>
        SocialTransport.Post($"{SocialConst.LeaderboardEp}/{leaderboardId}/score", new LeaderboardPlayerRequest(leaderboardId, score, operation), onResponse, onError);

    /// <summary>The player's own entry.</summary>
    public static void GetScore(int leaderboardId, Action<BoardPlayer?> onResponse, Action<string>? onError) =>
        SocialTransport.Post(SocialConst.LeaderboardEp + "/get_user", new LeaderboardRequest(leaderboardId), onResponse, onError);

    /// <summary>
    /// A null answer becomes an empty container, because the callers read container.global and
    /// container.local without a check and the cache needs a non-null value.
    /// </summary>
    public static void GetLeaderboard(int leaderboardId, Action<LeaderboardContainer> onResponse, Action<string> onError) => SocialTransport.Post<LeaderboardContainer>(
        SocialConst.LeaderboardEp + "/get_board_ext", new LeaderboardRequest(leaderboardId), container => onResponse(container ?? new()), onError);
}
