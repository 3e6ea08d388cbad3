/*
 * Wraps the endpoints of the tournament service. Most calls go through MakeRequest, which sets the
 * common timeout and success rule and folds a refusal into onError as text. The two score uploads
 * post directly, since their callers get refusals apart from failed exchanges and a shorter
 * default timeout applies. Timeouts are looked up in RemoteConfig for each request, so a changed
 * value takes effect with the next one.
 */
using Game.Data;
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>The tournament requests.</summary>
internal static class TournamentOps
{
    public const string LogTag = "TOURNAMENT";

    public static void GetTournaments(Action<TournamentsResponse?> onResponse, Action<string>? onError) =>
        MakeRequest("/all", new GeneralTournamentRequest(), onResponse, onError);

    /// <summary>
    /// Posts directly with SuccessRule.Any and no timeout of its own. A null answer becomes a
    /// default TournamentInitResponse.
    /// </summary>
    public static void GetTournamentInitialConfig(Action<TournamentInitResponse>? onResponse, Action<string>? onError) => SocialTransport.Post<TournamentInitResponse>(
        SocialConst.TournamentEp + "/init", new GeneralTournamentRequest(), answer => onResponse?.Invoke(answer ?? new()), onError, rule: SuccessRule.Any);

    public static void GetMyTournaments(Action<MyTournamentsResponse?> onResponse, Action<string>? onError) =>
        MakeRequest("/mine", new GeneralTournamentRequest(), onResponse, onError);

    public static void GetMyTournamentResults(Action<MyTournamentResultsResponse?> onResponse, Action<string>? onError) =>
        MakeRequest("/result", new GeneralTournamentRequest(), onResponse, onError);

    public static void GetBoard(TournamentRun run, Action<TournamentBoardResponse?> onResponse, Action<string>? onError) =>
        MakeRequest("/get_board", new TournamentRequest(run), onResponse, onError);

    /// <summary>
    /// The joined board comes back with the answer, so no separate GetBoard is needed; a missing
    /// list is passed on as empty.
    /// </summary>
    public static void JoinTournament(TournamentRun run, int segmentId, Action<List<BoardPlayer>> onResponse, Action<string>? onError) =>
        MakeRequest<TournamentBoardResponse>("/join", new TournamentJoinRequest(run, segmentId), answer => onResponse(answer?.boardPlayers ?? []), onError);

    /// <summary>
    /// The body of the answer is ignored: success alone tells that the claim went through.
    /// </summary>
    public static void ClaimTournament(TournamentRun run, Action onResponse, Action<string>? onError) =>
        MakeRequest<object>("/result/claim", new TournamentRequest(run), _ => onResponse(), onError);

    /// <summary>
    /// onError reports a failed exchange, onFailed a refusal with its details. The caller needs the
    /// difference to decide whether a score is worth keeping for a later upload.
    /// </summary>
    public static void AddScore(
        TournamentRun run, int score, Action<TournamentAddScoreResponse?> onResponse, Action<string> onError, Action<TournamentErrorResponse> onFailed) => SocialTransport.Post(
            SocialConst.TournamentEp + "/score",
            new TournamentAddScoreRequest(run, score),
            onResponse,
            onError,
            onFailed,
            RemoteConfig.GetInt("tournament_add_score_timeout", 5),
            SuccessRule.Any);

    /// <summary>Uploads scores made offline.</summary>
    public static void AddScores(TournamentRun run, List<PlayerScore> scores, Action onResponse, Action<string> onError, Action<TournamentErrorResponse> onFailed) =>
        SocialTransport.Post<object>(
            SocialConst.TournamentEp + "/scores",
            new TournamentAddScoresRequest(run, scores),
            _ => onResponse(),
            onError,
            onFailed,
            RemoteConfig.GetInt("tournament_add_scores_timeout", 5),
            SuccessRule.Any);

    /// <summary>
    /// Reports failure as false instead of through an error callback. The caller gets the result
    /// before the log line is written.
    /// </summary>
    public static void TournamentHealthCheck(Action<bool>? onResult)
    {
        SocialTransport.Get(SocialConst.HealthCheckEp, RemoteConfig.GetInt("tournament_health_check_timeout", 5), OnHealthy, OnError);

        void OnHealthy(string body)
        {
            onResult?.Invoke(true);
            OmbreluxLog.Log(LogTag, "Server is healthy: " + body);
        }

        void OnError(string error)
        {
            onResult?.Invoke(false);
            OmbreluxLog.LogError(LogTag, "Server health check failed: " + error);
        }
    }

    /// <summary>
    /// A refusal with code 12 and message "closed" reaches onError as "Error 12: closed", while a
    /// failed exchange passes its own text unchanged. The answer may be null, so the methods above
    /// either replace it or leave the check to their callers.
    /// </summary>
    private static void MakeRequest<T>(string path, SessionRecord request, Action<T?> onResponse, Action<string>? onError)
        where T : class => SocialTransport.Post(
            SocialConst.TournamentEp + path,
            request,
            onResponse,
            onError,
            error => onError?.Invoke($"Error {error.ErrorCode}: {error.Message}"),
            RemoteConfig.GetInt("tournament_base_timeout", 30),
            SuccessRule.Tournament);
}
