/*
 * Lists, reads and changes teams, and manages their members. The public methods pick a path and a
 * request record, and Send posts it to the teams host. Whether the service refuses a request or
 * the exchange fails, the caller hears of it through the one onError callback.
 */
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>The teams service. Every call is one request; nothing is cached or retried.</summary>
public static class TeamsOps
{
    /// <summary>
    /// A null answer, or one with a null list, is passed on as an empty list; the calls that answer
    /// with a single team pass null through.
    /// </summary>
    public static void GetTeams(string filter, Action<List<Team>>? onResponse, Action<string>? onError) =>
        Send<TeamsResponse>("/teams", new TeamsRequest(filter), answer => onResponse?.Invoke(answer?.teams ?? []), onError);

    public static void GetTeamDetail(string teamId, Action<Team?>? onResponse, Action<string>? onError) => Send("/team_detail", new TeamDetailRequest(teamId), onResponse, onError);

    public static void JoinTeam(string teamId, Action<Team?>? onResponse, Action<string>? onError) => Send("/join_team", new TeamDetailRequest(teamId), onResponse, onError);

    public static void LeaveTeam(string teamId, Action<Team?>? onResponse, Action<string>? onError) => Send("/leave_team", new TeamDetailRequest(teamId), onResponse, onError);

    public static void CreateTeam(CreateTeamRequest request, Action<Team?>? onResponse, Action<string>? onError) => Send("/create_team", request, onResponse, onError);

    public static void UpdateTeam(UpdateTeamRequest request, Action<Team?>? onResponse, Action<string>? onError) => Send("/update_team", request, onResponse, onError);

    /// <summary>
    /// RankingRequest takes the member before the team, the reverse of this method's parameters.
    /// Both are strings, so the compiler would not notice a swap; the same goes for the three
    /// methods below.
    /// </summary>
    public static void PromoteMember(string teamId, string memberId, Action<Team?>? onResponse, Action<string>? onError) =>
        Send("/promote_member", new RankingRequest(memberId, teamId), onResponse, onError);

    public static void DemoteMember(string teamId, string memberId, Action<Team?>? onResponse, Action<string>? onError) =>
        Send("/demote_member", new RankingRequest(memberId, teamId), onResponse, onError);

    public static void BanMember(string teamId, string memberId, Action<Team?>? onResponse, Action<string>? onError) =>
        Send("/ban_member", new RankingRequest(memberId, teamId), onResponse, onError);

    public static void KickMember(string teamId, string memberId, Action<Team?>? onResponse, Action<string>? onError) =>
        Send("/kick_member", new RankingRequest(memberId, teamId), onResponse, onError);

    /// <summary>
    /// T is inferred from onResponse except in GetTeams, which unwraps a TeamsResponse. The host is
    /// read from the settings on each call.
    /// </summary>
    private static void Send<T>(string path, SessionRecord request, Action<T?>? onResponse, Action<string>? onError)
        where T : class => SocialTransport.Post(SocialConst.TeamsEp + path, request, onResponse, onError, error => onError?.Invoke(error.Message));
}
