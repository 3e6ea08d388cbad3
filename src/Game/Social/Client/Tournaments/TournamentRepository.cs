using Engine;
using Game.Data;
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>The tournament requests. Reads never fail, since they fall back to the last stored answer; scores that can't be sent are kept.</summary>
internal static class TournamentRepository
{
    public const string LogTag = "TOURNAMENT";

    private static readonly PerHost<HashSet<TournamentRun>> _uploadingRuns = new(static () => []);

    public static void GetTournaments(Action<TournamentsResponse> onResponse) =>
        Read<TournamentsResponse>("/all", new GeneralTournamentRequest(), TournamentDataStore.TournamentResponseDataStoreKey, (answer, isStored) =>
        {
            answer.serverTime = isStored ? Time.UtcNow.ToUnixTimeSeconds() : answer.serverTime;
            answer.tournaments.RemoveAll(static data => data == null);
            onResponse(answer);
        });

    public static void GetTournamentInitialConfig(Action<TournamentInitResponse>? onResponse, Action<string>? onError) => SocialTransport.Post<TournamentInitResponse>(
        SocialConst.TournamentEp + "/init", new GeneralTournamentRequest(), answer => onResponse?.Invoke(answer ?? new()), onError, rule: SuccessRule.Any);

    public static void GetMyTournaments(Action<List<TournamentRun>> onResponse) => Read<MyTournamentsResponse>(
        "/mine",
        new GeneralTournamentRequest(),
        TournamentDataStore.MyTournamentsResponseDataStoreKey,
        (answer, _) => onResponse([.. answer.myTournamentIds.OfType<TournamentAndScheduleId>().Select(static id => new TournamentRun(id.tournamentId, id.scheduleId))]));

    public static void GetMyTournamentResults(Action<List<TournamentData>> onResponse) => Read<MyTournamentResultsResponse>(
        "/result", new GeneralTournamentRequest(), TournamentDataStore.MyTournamentResultsDataStoreKey,
        (answer, _) => onResponse([.. answer.myTournamentResults.OfType<TournamentData>()]));

    /// <param name="onResponse">Receives the board, and true if it is the stored copy.</param>
    public static void GetBoard(TournamentRun run, Action<TournamentBoardResponse, bool>? onResponse) =>
        Read("/get_board", new TournamentRequest(run), TournamentDataStore.PrepareBoardPrefKey(run), onResponse);

    public static void JoinTournament(TournamentRun run, int segmentId, Action<List<BoardPlayer>> onResponse, Action<string>? onError) =>
        MakeRequest<TournamentBoardResponse>("/join", new TournamentJoinRequest(run, segmentId), answer => onResponse(answer?.boardPlayers ?? []), onError);

    public static void ClaimTournament(TournamentRun run, Action onResponse, Action<string>? onError) =>
        MakeRequest<object>("/result/claim", new TournamentRequest(run), _ => onResponse(), onError);

    /// <param name="onSuccess">Receives the score that the service added, or that was kept for later.</param>
    public static void AddScore(TournamentRun run, int score, Action<int> onSuccess, Action<string>? onError)
    {
        int timeout = RemoteConfig.GetInt("tournament_add_score_timeout", 5);
        SocialTransport.Post<TournamentAddScoreResponse>(
            SocialConst.TournamentEp + "/score", new TournamentAddScoreRequest(run, score), OnResponse, _ => Keep(), OnRefused, timeout, SuccessRule.Any);

        void OnResponse(TournamentAddScoreResponse? answer)
        {
            if (answer == null)
            {
                Keep();
                return;
            }

            onSuccess(answer.addedScore);
        }

        void OnRefused(TournamentErrorResponse error)
        {
            if (!IsRunOver(error))
            {
                Keep();
                return;
            }

            TournamentDataStore.DeleteOfflineScores(run);
            onError?.Invoke("Tournament has ended");
        }

        void Keep()
        {
            TournamentDataStore.SaveOfflineScore(run, score);
            onSuccess(score);
        }
    }

    /// <summary>Uploads a run's kept scores, unless an upload of them is under way.</summary>
    public static void SyncOfflineScores(TournamentRun run)
    {
        var scores = TournamentDataStore.GetOfflineScores(run).ConvertAll(static score => new PlayerScore(score.Score, score.Timestamp, Online: false));
        if (scores.Count > 0 && _uploadingRuns.Value.Add(run))
        {
            SocialTransport.Post<object>(
                SocialConst.TournamentEp + "/scores",
                new TournamentAddScoresRequest(run, scores),
                _ => Finish(deleteCount: scores.Count),
                OnError,
                error => Finish(IsRunOver(error) ? int.MaxValue : 0),
                RemoteConfig.GetInt("tournament_add_scores_timeout", 5),
                SuccessRule.Any);
        }

        void OnError(string error)
        {
            OmbreluxLog.LogError(LogTag, $"Failed to sync scores for Tournament {run.TournamentId}: {error}");
            Finish(deleteCount: 0);
        }

        void Finish(int deleteCount)
        {
            _uploadingRuns.Value.Remove(run);
            TournamentDataStore.DeleteOfflineScores(run, deleteCount);
        }
    }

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

    private static bool IsRunOver(TournamentErrorResponse error) => error.ErrorCode is >= 4002 and <= 4005;

    private static void MakeRequest<T>(string path, SessionRequest request, Action<T?> onResponse, Action<string>? onError)
        where T : class => SocialTransport.Post(
            SocialConst.TournamentEp + path,
            request,
            onResponse,
            onError,
            error => onError?.Invoke($"Error {error.ErrorCode}: {error.Message}"),
            RemoteConfig.GetInt("tournament_base_timeout", 30),
            SuccessRule.Tournament);

    private static void Read<T>(string path, SessionRequest request, string storeKey, Action<T, bool>? onResponse)
        where T : class, new()
    {
        MakeRequest<T>(path, request, OnResponse, _ => OnResponse(null));

        void OnResponse(T? fresh)
        {
            if (fresh != null)
            {
                SocialDataStore.Save(storeKey, fresh);
            }

            onResponse?.Invoke(fresh ?? SocialDataStore.Load<T>(storeKey) ?? new(), fresh == null);
        }
    }
}
