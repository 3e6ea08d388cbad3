/*
 * Holds the player's own entry for one leaderboard and merges it into the board that
 * GenericCachingSystem fetches. Init comes first: it asks for the own entry, then creates the
 * cache and loads the board, and the object counts as initialized once both have arrived. SetScore
 * and AddScore change the entry locally before the service is told. GetLeaderboard merges the
 * entry anew on each call, so a new score shows even on a cached board.
 */
using Game.Data;
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>One leaderboard: the player's own entry, and the cached board with that entry merged in.</summary>
public sealed class Leaderboard(int leaderboardId)
{
    private const string LogTag = "Leaderboard";

    private GenericCachingSystem<LeaderboardContainer>? _leaderboardContainerCache;
    private BoardPlayer? _boardPlayer;
    private bool _isInitialized;
    /// <summary>
    /// Taken from the global board by Init and again by GetLeaderboard. Anything but 0 marks a
    /// scheduled board, for which SetScore refuses.
    /// </summary>
    private long _nextUnixSeconds;

    public void Init(Action? onResponse, Action<string>? onError)
    {
        if (_isInitialized)
        {
            Fail("Multiple init requested", onError);
            return;
        }

        LeaderboardOps.GetScore(leaderboardId, FillCache, onError);

        void FillCache(BoardPlayer? entry)
        {
            // A null answer becomes a new entry with score 0, so the methods that run after Init
            // can rely on a non-null entry.
            _boardPlayer = entry ?? new();
            int maxAge = RemoteConfig.GetInt("social_lb_caching_interval_seconds", 30);
            _leaderboardContainerCache = new((onBoard, onFail) => LeaderboardOps.GetLeaderboard(leaderboardId, onBoard, onFail), maxAge);
            _leaderboardContainerCache.GetData(Finish, error => Fail(error, onError));
        }

        void Finish(LeaderboardContainer container)
        {
            OmbreluxLog.Log(LogTag, "Global Leaderboard cached");
            _nextUnixSeconds = container.global.next;
            _isInitialized = true;
            onResponse?.Invoke();
        }
    }

    public long GetNextUnixSeconds() => _nextUnixSeconds;

    /// <summary>A copy of the own entry; null before <see cref="Init"/> has completed.</summary>
    public BoardPlayer? GetBoardPlayer()
    {
        RenewPlayerData();
        return _isInitialized ? _boardPlayer!.Clone() : null;
    }

    /// <summary>Takes name, picture and the like from the stored player.</summary>
    public void RenewPlayerData()
    {
        if (_isInitialized)
        {
            _boardPlayer!.FillBaseData(Social.Instance.GetPlayer());
        }
        else
        {
            OmbreluxLog.LogError(LogTag, "Leaderboard not initialized!");
        }
    }

    /// <summary>The local score changes at once and stays if the request fails.</summary>
    public void SetScore(int score, Action<BoardPlayer>? onResponse, Action<string>? onError)
    {
        if (_boardPlayer is not { } entry || _nextUnixSeconds != 0)
        {
            Fail(_boardPlayer == null ? "Board player not initialized!" : "Can not set score to scheduled tournament!", onError);
            return;
        }

        entry.score = score;
        LeaderboardOps.UpdateScore(leaderboardId, "set", score, _ => onResponse?.Invoke(entry.Clone()), onError);
    }

    /// <inheritdoc cref="SetScore"/>
    public void AddScore(int scoreToAdd, Action<BoardPlayer>? onResponse, Action<string>? onError)
    {
        if (_boardPlayer is not { } entry)
        {
            Fail("Board player not initialized!", onError);
            return;
        }

        entry.score += scoreToAdd;
        // The increment is sent, not the sum. If the local score goes from 10 to 15 and the
        // service answers 18, the entry ends at 18; a null answer leaves it at 15.
        LeaderboardOps.UpdateScore(leaderboardId, "incr", scoreToAdd, AdoptScore, onError);

        void AdoptScore(BoardPlayer? answer)
        {
            onResponse?.Invoke(entry.Clone());
            entry.score = answer?.score ?? entry.score;
        }
    }

    public void GetLeaderboard(Action<LeaderboardContainer>? onResponse, Action<string>? onError)
    {
        if (_leaderboardContainerCache == null)
        {
            Fail("Leaderboard caching system is not initialized.", onError);
            return;
        }

        _leaderboardContainerCache.GetData(Sort, onError);

        // Writes the merged lists back into the cached container, so a later call may merge into a
        // list that already holds the own entry; it is then replaced, not doubled.
        void Sort(LeaderboardContainer container)
        {
            _nextUnixSeconds = container.global.next;
            RenewPlayerData();
            container.global.records = MergeOwnEntry(container.global.records);
            container.local.records = MergeOwnEntry(container.local.records);
            onResponse?.Invoke(container);
        }
    }

    private static void Fail(string error, Action<string>? onError)
    {
        OmbreluxLog.LogError(LogTag, error);
        onError?.Invoke(error);
    }

    /// <summary>The own entry replaces its older copy unless it has dropped off the board; it is added only to an empty board.</summary>
    private List<BoardPlayer> MergeOwnEntry(List<BoardPlayer> records)
    {
        var own = _boardPlayer!;
        // Nulls must go first, since the next step reads socialId and score of the records. The
        // last record's score is the bar for staying on the board: with 50, 40 and 30 listed and
        // 40 being the own old score, a new 55 gives 55, 50, 30, while a new 20 leaves the old 40
        // in place.
        records.RemoveAll(static entry => entry == null);
        return records.Count == 0 ? [own]
            : [.. records.Select(entry => entry.socialId == own.socialId && own.score >= records[^1].score ? own : entry).OrderByDescending(static entry => entry.score)];
    }
}
