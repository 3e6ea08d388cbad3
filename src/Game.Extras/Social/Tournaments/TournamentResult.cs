using Engine;

namespace OmbreluxSocial;

/// <summary>A finished run with a result for the player.</summary>
public sealed class TournamentResult(TournamentData data)
{
    private static readonly HostEvent<Action<int, int>> _tournamentClaimed = new();

    /// <summary>Raised with the tournament id and the schedule id after any result has been claimed.</summary>
    public static event Action<int, int> OnTournamentClaimed { add => _tournamentClaimed.Add(value); remove => _tournamentClaimed.Remove(value); }

    public TournamentData TournamentData { get; internal set; } = data;

    public int TournamentId => TournamentData.tournamentID;

    public void GetBoard(Action<List<BoardPlayer>>? onResponse) => TournamentRepository.GetBoard(TournamentData.Run, (board, _) => onResponse?.Invoke(board.boardPlayers));

    public void Claim(Action? onResponse, Action<string>? onError)
    {
        if (TournamentData.tournamentState != TournamentState.Completed)
        {
            onError?.Invoke("Tournament is not completed.");
            return;
        }

        TournamentOps.ClaimTournament(TournamentData.Run, OnClaimed, onError);

        void OnClaimed()
        {
            onResponse?.Invoke();
            _tournamentClaimed.Listeners?.Invoke(TournamentId, TournamentData.scheduleID);
        }
    }
}
