/*
 * Sits between the tournament screens and TournamentOps, adding storage so that callers get an
 * answer even when a request fails. The reads go through Read, which stores a fresh answer or
 * falls back to the stored one and then reports to the caller. AddScore sends one score and keeps
 * it locally if the upload fails for any reason other than the run being over. SyncOfflineScores
 * later sends the kept scores of a run in one batch, with _uploadingRuns blocking a second batch
 * for that run meanwhile.
 */
using Engine;
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>Reads never fail, since they fall back to the last stored answer; scores that can't be sent are kept.</summary>
internal static class TournamentRepository
{
    /// <summary>
    /// Runs whose kept scores are being uploaded now. Finish must remove a run on every outcome, or
    /// its scores could not be synced again.
    /// </summary>
    private static readonly PerHost<HashSet<TournamentRun>> _uploadingRuns = new(static () => []);

    public static void GetTournaments(Action<TournamentsResponse> onResponse) =>
        Read<TournamentsResponse>(TournamentOps.GetTournaments, TournamentDataStore.TournamentResponseDataStoreKey, (answer, isStored) =>
        {
            // A stored answer carries the time at which it was fetched, so the current time
            // replaces it.
            answer.serverTime = isStored ? Time.UtcNow.ToUnixTimeSeconds() : answer.serverTime;
            // Read stores the answer before this filter runs, so a stored copy can still hold null
            // entries and needs the same filtering.
            answer.tournaments.RemoveAll(static data => data == null);
            onResponse(answer);
        });

    public static void GetMyTournaments(Action<List<TournamentRun>> onResponse) => Read<MyTournamentsResponse>(
        TournamentOps.GetMyTournaments,
        TournamentDataStore.MyTournamentsResponseDataStoreKey,
        (answer, _) => onResponse([.. answer.myTournamentIds.OfType<TournamentAndScheduleId>().Select(static id => new TournamentRun(id.tournamentId, id.scheduleId))]));

    public static void GetMyTournamentResults(Action<List<TournamentData>> onResponse) => Read<MyTournamentResultsResponse>(
        TournamentOps.GetMyTournamentResults, TournamentDataStore.MyTournamentResultsDataStoreKey,
        (answer, _) => onResponse([.. answer.myTournamentResults.OfType<TournamentData>()]));

    /// <param name="onResponse">Receives the board, and true if it is the stored copy.</param>
    public static void GetBoard(TournamentRun run, Action<TournamentBoardResponse, bool>? onResponse) => Read(
        (onAnswer, onError) => TournamentOps.GetBoard(run, onAnswer, onError), TournamentDataStore.PrepareBoardPrefKey(run), onResponse);

    /// <param name="onSuccess">Receives the score that the service added, or that was kept for later.</param>
    public static void AddScore(TournamentRun run, int score, Action<int> onSuccess, Action<string>? onError)
    {
        TournamentOps.AddScore(run, score, OnResponse, _ => Keep(), OnRefused);

        void OnResponse(TournamentAddScoreResponse? answer)
        {
            // An empty answer doesn't confirm the score, so it is treated like a failed upload.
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

            // The run takes no more scores, so those kept earlier are dropped too, and this one is
            // not kept.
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
            // The batch's own count is passed on success, a refusal because the run is over clears
            // everything, and other failures delete nothing, leaving the scores for a later try.
            TournamentOps.AddScores(run, scores, () => Finish(deleteCount: scores.Count), OnError, error => Finish(IsRunOver(error) ? int.MaxValue : 0));
        }

        void OnError(string error)
        {
            OmbreluxLog.LogError(TournamentOps.LogTag, $"Failed to sync scores for Tournament {run.TournamentId}: {error}");
            Finish(deleteCount: 0);
        }

        void Finish(int deleteCount)
        {
            _uploadingRuns.Value.Remove(run);
            TournamentDataStore.DeleteOfflineScores(run, deleteCount);
        }
    }

    /// <summary>
    /// Both bounds count: 4002 and 4005 mean that the run is over, while 4001 or 4006 leaves the
    /// score kept.
    /// </summary>
    private static bool IsRunOver(TournamentErrorResponse error) => error.ErrorCode is >= 4002 and <= 4005;

    private static void Read<T>(Action<Action<T?>, Action<string>> request, string storeKey, Action<T, bool>? onResponse)
        where T : class, new()
    {
        request(OnResponse, _ => OnResponse(null));

        void OnResponse(T? fresh)
        {
            if (fresh != null)
            {
                SocialDataStore.Save(storeKey, fresh);
            }

            // Tries the fresh answer, then the stored one, then an empty object, so the callback
            // never gets null. The flag is true for the empty object as well.
            onResponse?.Invoke(fresh ?? SocialDataStore.Load<T>(storeKey) ?? new(), fresh == null);
        }
    }
}
