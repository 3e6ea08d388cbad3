using Engine;

namespace OmbreluxSocial;

/// <summary>A run that the player can take part in.</summary>
public sealed class Tournament(TournamentData data)
{
    private static readonly HostEvent<Action> _tournamentJoined = new();

    /// <summary>Raised after any tournament has been joined.</summary>
    public static event Action OnTournamentJoined { add => _tournamentJoined.Add(value); remove => _tournamentJoined.Remove(value); }

    public TournamentData TournamentData { get; internal set; } = data;

    public bool HasJoined { get; internal set; }

    public int TournamentId => TournamentData.tournamentID;

    public long StartTime => TournamentData.startDateUnix;

    public long EndTime => TournamentData.endDateUnix;

    public bool IsRunning() => TournamentData.tournamentState == TournamentState.Running;

    /// <summary>Until the start of a pending run, or the end of a running one.</summary>
    public long GetRemainingSeconds() =>
        TournamentData.tournamentState == TournamentState.Completed ? 0 : Math.Max(0, (IsRunning() ? EndTime : StartTime) - TournamentManager.Service.GetServerTime());

    public void GetBoard(Action<List<BoardPlayer>>? onResponse) => TournamentRepository.GetBoard(TournamentData.Run, (board, _) => onResponse?.Invoke(board.boardPlayers));

    public void Join(Action<List<BoardPlayer>>? onResponse, Action<string>? onError, int segmentId = 0)
    {
        if (!IsRunning())
        {
            onError?.Invoke("Tournament is not in a running state.");
            return;
        }

        TournamentOps.JoinTournament(TournamentData.Run, segmentId, OnJoined, onError);

        void OnJoined(List<BoardPlayer> board)
        {
            HasJoined = true;
            _tournamentJoined.Listeners?.Invoke();
            onResponse?.Invoke(board);
        }
    }

    /// <summary>Succeeds also when the score is only kept for a later upload.</summary>
    public void AddScore(int score, Action? onResponse, Action<string>? onError)
    {
        var run = TournamentData.Run;
        if (!HasJoined || !IsRunning())
        {
            onError?.Invoke("Cannot add score to this tournament.");
            TournamentDataStore.DeleteOfflineScores(run);
            return;
        }

        TournamentRepository.AddScore(run, score, RefreshBoard, onError);

        // A fresh board already holds the score; only a stored one needs it added.
        void RefreshBoard(int addedScore) => TournamentRepository.GetBoard(run, (board, isStored) =>
        {
            if (isStored && board.boardPlayers.Find(static entry => entry?.socialId == Social.Instance.GetPlayer().socialId) is { } own)
            {
                own.score += addedScore;
                SocialDataStore.Save(TournamentDataStore.PrepareBoardPrefKey(run), board);
            }

            onResponse?.Invoke();
        });
    }
}
