/*
 * Init fetches the runs, then the joined ones, then the results, and starts Poll, which repeats
 * the fetch for as long as the service lives. An answer first sets the server time and settles the
 * offline scores; the rest is fetched again only if the runs have changed. Joining a tournament or
 * claiming a result triggers a smaller fetch of its own. OnTournamentsUpdated is raised at the end
 * of such a chain, when the lists already hold the new state.
 */
using Engine;
using Game.Data;
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>Keeps the current runs and the player's results in step with the service by polling, and uploads scores made offline.</summary>
public sealed class TournamentManager
{
    private static readonly PerHost<TournamentManager> _service = new(static () => new());

    /// <summary>
    /// The minimum of 1 keeps a configured 0 from making Poll send requests without a pause.
    /// </summary>
    private readonly float _checkInterval = RemoteConfig.GetFloat("tournament_update_interval", 30, min: 1);
    private readonly float _endingSoonInterval = RemoteConfig.GetFloat("tournament_ending_soon_update_interval", 5, min: 1);
    private List<Tournament> _tournaments = [];
    private List<TournamentResult> _tournamentResults = [];
    private long _serverTime;
    /// <summary>
    /// The reading of Time.Real when _serverTime arrived. With a server time of 1000 received at
    /// 50, GetServerTime returns 1012 at 62.9, as the fraction is cut off.
    /// </summary>
    private double _lastServerTimeUpdateTime;
    private bool _isInitialized;

    private TournamentManager()
    {
        Tournament.OnTournamentJoined += () => FetchJoinedRuns(() => OnTournamentsUpdated?.Invoke());
        TournamentResult.OnTournamentClaimed += (_, _) => FetchResults(() => OnTournamentsUpdated?.Invoke());
    }

    public static TournamentManager Service => _service.Value;

    public event Action? OnTournamentsUpdated;

    public static void IsOnline(Action<bool>? onResult) => TournamentOps.TournamentHealthCheck(onResult);

    public void Init(Action? onInitialized) => FetchTournamentData(onComplete: _ =>
    {
        // Read before the flag is set, so that a second Init fetches again and calls back but does
        // not start a second polling loop.
        bool isPolling = _isInitialized;
        _isInitialized = true;
        onInitialized?.Invoke();
        if (!isPolling)
        {
            SocialTransport.Run(Poll());
        }
    });

    /// <summary>Null before <see cref="Init"/> has completed, like the two lookups.</summary>
    public List<Tournament>? GetTournaments() => CheckInitialized() ? _tournaments : null;

    public Tournament? GetTournamentById(int tournamentId) => GetTournaments()?.Find(tournament => tournament.TournamentId == tournamentId);

    /// <summary>The result of the tournament's latest run.</summary>
    public TournamentResult? GetTournamentResultById(int tournamentId) => CheckInitialized()
        ? _tournamentResults.Where(result => result.TournamentId == tournamentId).MaxBy(static result => result.TournamentData.scheduleID)
        : null;

    /// <summary>In Unix seconds, extrapolated from the last answer.</summary>
    public long GetServerTime() => _serverTime + (long)(Time.Real - _lastServerTimeUpdateTime);

    /// <summary>
    /// Uploads waiting scores whose run is still running and deletes the others. The whole run must
    /// match: scores for schedule 2 of a tournament are dropped once the service lists schedule 3.
    /// </summary>
    private static void SyncOfflineScores(List<TournamentData> current)
    {
        foreach (var run in TournamentDataStore.GetAllOfflineScoreTournaments())
        {
            if (current.Exists(data => data.Run == run && data.tournamentState == TournamentState.Running))
            {
                TournamentRepository.SyncOfflineScores(run);
            }
            else
            {
                TournamentDataStore.DeleteOfflineScores(run);
            }
        }
    }

    private bool CheckInitialized()
    {
        if (!_isInitialized)
        {
            OmbreluxLog.LogError("SocialTournament", "TournamentManager is not initialized.");
        }

        return _isInitialized;
    }

    private IEnumerator<Wait> Poll()
    {
        while (true)
        {
            FetchTournamentData(hasChanged => (hasChanged ? OnTournamentsUpdated : null)?.Invoke());
            // Measured from the server time of the last answer. With intervals of 30 and 5, a run
            // with 20 seconds left shortens the wait to 5; one that has already ended does not.
            bool isEndingSoon = _tournaments.Exists(tournament => tournament.EndTime - _serverTime is >= 1 and var left && left <= _checkInterval);
            yield return Wait.RealSeconds(isEndingSoon ? _endingSoonInterval : _checkInterval);
        }
    }

    /// <param name="onComplete">Receives true if the list of runs has changed.</param>
    private void FetchTournamentData(Action<bool> onComplete) => TournamentRepository.GetTournaments(answer =>
    {
        _serverTime = answer.serverTime;
        _lastServerTimeUpdateTime = Time.Real;
        SyncOfflineScores(answer.tournaments);

        // The first fetch reads the results even if no run is left, or they could never be claimed.
        if (_isInitialized && answer.tournaments.ToHashSet().SetEquals(_tournaments.Select(static tournament => tournament.TournamentData)))
        {
            onComplete(false);
            return;
        }

        UpdateTournamentState(answer.tournaments);
        // The order matters: FetchJoinedRuns sets its flags on the objects that
        // UpdateTournamentState has just put in place, and listeners are told after the results
        // have arrived.
        FetchJoinedRuns(() => FetchResults(() => onComplete(true)));
    });

    /// <summary>Keeps the existing objects, so that their holders see a run change or end.</summary>
    private void UpdateTournamentState(List<TournamentData> current)
    {
        var previous = _tournaments;
        _tournaments = current.ConvertAll(data =>
        {
            var tournament = previous.Find(known => known.TournamentId == data.tournamentID) ?? new(data);
            // Must precede the assignment below, which overwrites the old schedule. A player who
            // joined schedule 3 has not joined schedule 4, so the flag is cleared when the
            // schedule moves on.
            tournament.HasJoined &= tournament.TournamentData.scheduleID == data.scheduleID;
            tournament.TournamentData = data;
            return tournament;
        });
        foreach (var gone in previous.Except(_tournaments))
        {
            // Someone may still hold the object of a run that is no longer listed; this makes its
            // IsRunning false and its remaining time 0.
            gone.TournamentData.tournamentState = TournamentState.Completed;
        }
    }

    private void FetchJoinedRuns(Action onComplete) => TournamentRepository.GetMyTournaments(joined =>
    {
        // An empty answer leaves the HasJoined flags as they are.
        foreach (var tournament in joined.Count > 0 ? _tournaments : [])
        {
            tournament.HasJoined = joined.Contains(tournament.TournamentData.Run);
            if (tournament.HasJoined)
            {
                tournament.GetBoard(null); // stores the board for offline use
            }
        }

        onComplete();
    });

    private void FetchResults(Action onComplete) => TournamentRepository.GetMyTournamentResults(results =>
    {
        _tournamentResults = results.ConvertAll(data =>
        {
            // Matched by run, not by tournament, so results of two schedules stay separate. Known
            // objects are reused and their holders see the new data; the old list can still be
            // searched because the field is assigned after the conversion.
            var result = _tournamentResults.Find(known => known.TournamentData.Run == data.Run) ?? new(data);
            result.TournamentData = data;
            return result;
        });
        onComplete();
    });
}
