/*
 * Plain data passed between the tournament code and the service: the types ending in Response are
 * filled from answers, and those ending in Request are built from a TournamentRun before a call.
 * TournamentRun pairs the tournament id with the schedule id, and the code passes this pair around
 * to say which run is meant. The request types for joining and for adding scores inherit both ids
 * from TournamentRequest and add only their own payload.
 */
using Game.Integration;

namespace OmbreluxSocial;

public enum TournamentState
{
    Pending,
    Running,
    Completed,
}

/// <summary>One run of a tournament. Times are in Unix seconds.</summary>
public sealed record TournamentData
{
    public int tournamentID;
    public int scheduleID;
    public long startDateUnix;
    public long endDateUnix;
    public TournamentState tournamentState;

    /// <summary>
    /// Built anew on each read, but a record struct compares by its two ids, so two reads for the
    /// same run match as set entries.
    /// </summary>
    internal TournamentRun Run => new(tournamentID, scheduleID);
}

/// <summary>Identifies one run of a tournament.</summary>
internal readonly record struct TournamentRun(int TournamentId, int ScheduleId);

internal sealed class TournamentAndScheduleId
{
    public int tournamentId;
    public int scheduleId;

    /// <summary>The service names the tournament by either key.</summary>
    public int id
    {
        // Writes through to tournamentId, so if both keys are set, the later assignment wins.
        set => tournamentId = value;
    }
}

internal sealed class TournamentsResponse
{
    public long serverTime;
    public List<TournamentData> tournaments = [];
}

internal sealed class TournamentInitResponse
{
    public List<TournamentData> tournaments = [];
    public List<TournamentData> playerTournaments = [];
}

internal sealed class MyTournamentsResponse
{
    public List<TournamentAndScheduleId> myTournamentIds = [];
}

internal sealed class MyTournamentResultsResponse
{
    public List<TournamentData> myTournamentResults = [];
}

/// <summary>Also the answer to a join.</summary>
internal sealed class TournamentBoardResponse
{
    public List<BoardPlayer> boardPlayers = [];
}

internal sealed class TournamentAddScoreResponse
{
    public int addedScore;
}

internal sealed class GeneralTournamentRequest : SessionRecord
{
    public string ombreluxId => user_id;
}

internal class TournamentRequest(TournamentRun run) : SocialBaseData
{
    public int tournamentId = run.TournamentId;
    public int scheduleID = run.ScheduleId;
}

internal sealed class TournamentJoinRequest(TournamentRun run, int segmentId) : TournamentRequest(run)
{
    public int SegmentId = segmentId;
}

internal sealed class TournamentAddScoreRequest(TournamentRun run, int scoreToAdd) : TournamentRequest(run)
{
    public int score = scoreToAdd;
    public bool Online = true;
}

internal sealed class TournamentAddScoresRequest(TournamentRun run, List<PlayerScore> scores) : TournamentRequest(run)
{
    public List<PlayerScore> PlayerScores = scores;
}

/// <summary>
/// SyncOfflineScores builds these from kept scores, with Online false and Date taken from the kept
/// timestamp in Unix seconds.
/// </summary>
internal sealed record PlayerScore(int Score, long Date, bool Online);

/// <summary>A score whose upload failed, with the Unix seconds at which it was made.</summary>
internal sealed record OfflineScore(int Score, long Timestamp);
