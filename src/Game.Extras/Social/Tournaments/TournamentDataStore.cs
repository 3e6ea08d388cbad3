/*
 * Keeps scores made offline in the preferences, one list per run, together with an index of the
 * keys in use. The index is how GetAllOfflineScoreTournaments and CleanupAllOfflineScores find the
 * lists, so changes to a list go through SetOfflineScores, which updates both. The class also
 * names the keys under which the last answers are stored, but does not read or write those itself.
 */
using Engine;
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>The preference keys of the last tournament answers, and the scores that wait for an upload.</summary>
internal static class TournamentDataStore
{
    public const string TournamentResponseDataStoreKey = "TournamentResponseStoreKey";
    public const string MyTournamentsResponseDataStoreKey = "MyTournamentsResponseKey";
    public const string MyTournamentResultsDataStoreKey = "MyTournamentResultsResponseKey";
    public const string OfflineScoresKeyPrefix = "OfflineScores_Tournament_";
    public const string OfflineScoresKeyIndex = "OfflineScores_KeyIndex";

    public static string PrepareBoardPrefKey(TournamentRun run) => $"TournamentBoardResponseKey-{run.TournamentId}-{run.ScheduleId}";

    /// <summary>
    /// A missing list is read as empty, and null elements of a damaged one are dropped.
    /// </summary>
    public static List<OfflineScore> GetOfflineScores(TournamentRun run) =>
        SocialDataStore.Load<List<OfflineScore>>(GetOfflineScoresKey(run))?.FindAll(static score => score != null) ?? [];

    /// <summary>
    /// New scores go to the end, so the list runs from oldest to newest. DeleteOfflineScores relies
    /// on this: with three scores and a count of 2, the newest one stays.
    /// </summary>
    public static void SaveOfflineScore(TournamentRun run, int score) =>
        SetOfflineScores(GetOfflineScoresKey(run), [.. GetOfflineScores(run), new(score, Time.UtcNow.ToUnixTimeSeconds())]);

    /// <param name="count">How many of the oldest scores to delete; all by default.</param>
    public static void DeleteOfflineScores(TournamentRun run, int count = int.MaxValue) => SetOfflineScores(GetOfflineScoresKey(run), [.. GetOfflineScores(run).Skip(count)]);

    public static void CleanupAllOfflineScores()
    {
        GetAllKeysFromIndex().ForEach(static key => SetOfflineScores(key, []));
        OmbreluxLog.Log(TournamentOps.LogTag, "Cleaned up all offline tournament scores");
    }

    /// <summary>Also deletes the indexed keys that name no run.</summary>
    public static List<TournamentRun> GetAllOfflineScoreTournaments()
    {
        var runs = new List<TournamentRun>();
        // Removing entries inside the loop is possible because the loop walks its own copy of the
        // index.
        foreach (string key in GetAllKeysFromIndex())
        {
            // "OfflineScores_Tournament_12_3" leaves "12_3", which gives tournament 12 and
            // schedule 3. This must mirror GetOfflineScoresKey.
            if (key.Replace(OfflineScoresKeyPrefix, "").Split('_') is [var first, var second] && int.TryParse(first, out int id) && int.TryParse(second, out int schedule))
            {
                runs.Add(new(id, schedule));
            }
            else
            {
                OmbreluxLog.LogError(TournamentOps.LogTag, $"Failed to parse tournament key: {key}");
                SetOfflineScores(key, []);
            }
        }

        return runs;
    }

    private static string GetOfflineScoresKey(TournamentRun run) => $"{OfflineScoresKeyPrefix}{run.TournamentId}_{run.ScheduleId}";

    private static List<string> GetAllKeysFromIndex() => SocialDataStore.Load<List<string>>(OfflineScoresKeyIndex)?.FindAll(static key => key != null) ?? [];

    private static void SetOfflineScores(string key, List<OfflineScore> scores)
    {
        var index = GetAllKeysFromIndex();
        if (scores.Count > 0)
        {
            SocialDataStore.Save(key, scores);
        }
        else if (key.StartsWith(OfflineScoresKeyPrefix)) // a damaged index must not delete other preferences
        {
            Preferences.Delete(key);
        }

        // Union adds the key without doubling it. An emptied list loses its key, and so does an
        // entry without the prefix, whose preference is left alone.
        SocialDataStore.Save(OfflineScoresKeyIndex, (scores.Count > 0 ? index.Union([key]) : index.Except([key])).ToList());
        Preferences.Flush();
    }
}
