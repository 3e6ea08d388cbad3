/*
 * Turns player progress into analytics events. Main level starts, completions and failures go
 * straight to Ombrelux with Level and LevelId, while hard levels, eras and side modes go through
 * Send. A key string fixes the names, order and types, and the values that follow it belong, by
 * position, to the keys without @. BuildParams throws if there are too few or too many values, so
 * keys and values must be edited together.
 */
using System.Globalization;

namespace Game.Integration;

/// <summary>Events for the main game, battles, dungeons and the tower. Side-mode indices are passed 0-based and sent 1-based.</summary>
public sealed partial class OmbreluxLogger
{
    private const string LevelKeys = "@level rating:double";
    /// <summary>
    /// Appended text such as " rating:double" must begin with a space, because BuildParams splits
    /// on spaces. Without it the type would read "doublerating:double", which Set rejects.
    /// </summary>
    private const string BattleKeys = "@base battle:int battle_level:double";
    private const string DungeonKeys = "@base dungeon:int dungeon_level:double";

    public void SendLevelStarted(double rating) => Ombrelux.LevelStarted(Level, LevelId, BuildParams(LevelKeys, rating));

    public void SendLevelCompleted(double rating) => Ombrelux.LevelCompleted(Level, LevelId, BuildParams(LevelKeys, rating));

    /// <summary>
    /// Passes null instead of parameters, so unlike the start and completion events a failure
    /// carries no rating.
    /// </summary>
    public void SendLevelFailed() => Ombrelux.LevelFailed(Level, LevelId, null);

    public void SendHardLevelSuccessful() => SendHardLevelCompleted(true, PlayerFailedStatus.NotFailed);

    public void SendHardLevelFailed(PlayerFailedStatus playerFailedStatus) => SendHardLevelCompleted(false, playerFailedStatus);

    /// <summary>
    /// The hard level is identified by LevelInEra, not by the global Level. The two wrappers above
    /// keep the pair of arguments consistent: success goes with NotFailed, and failure with the
    /// given status.
    /// </summary>
    public void SendHardLevelCompleted(bool isSuccessful, PlayerFailedStatus playerFailedStatus) => Send(
        "hard_level_completed",
        "@base completed_hard_level:double complete_status:text player_failed_status:text",
        LevelInEra,
        isSuccessful ? "success" : "fail",
        GetPlayerFailedStatusEventName(playerFailedStatus));

    /// <summary>
    /// The era index is sent unchanged, whereas a timeline index of 0 goes out as 1.
    /// </summary>
    public void EraCompleted(int globalEraIndex, double rating) =>
        Send("era_completed", "@base completed_era:int rating:double", globalEraIndex, rating);

    public void TimelineCompleted(int timelineIndex) => Send("timeline_completed", "@base completed_timeline:int", timelineIndex + 1);

    public void BattleLevelStarted(int battleIndex, int battleLevelIndex) =>
        Send("battle_entered", BattleKeys, battleIndex + 1, battleLevelIndex + 1);

    /// <summary>
    /// Takes the level before the battle, the reverse of BattleLevelStarted and BattleLevelFailed.
    /// Both are ints, so swapped arguments still compile. Level index 4 in battle index 1 is sent
    /// as battle_level 5, battle 2.
    /// </summary>
    public void BattleLevelCompleted(int battleLevelIndex, int battleIndex, double rating) =>
        Send("battle_level_completed", "@base battle_level:double battle:int rating:double", battleLevelIndex + 1, battleIndex + 1, rating);

    public void BattleLevelFailed(int battleIndex, int battleLevelIndex, double rating) =>
        Send("battle_failed", BattleKeys + " rating:double", battleIndex + 1, battleLevelIndex + 1, rating);

    public void BattleCompleted(int battleIndex) => Send("battle_completed", "@base battle:int", battleIndex + 1);

    public void DungeonLevelStarted(int dungeonIndex, int dungeonLevelIndex) =>
        Send("dungeon_entered", DungeonKeys, dungeonIndex + 1, dungeonLevelIndex + 1);

    /// <summary>
    /// The level comes first here too, in the arguments and in the keys, so DungeonKeys, which
    /// starts with the dungeon, can't be reused.
    /// </summary>
    public void DungeonLevelCompleted(int dungeonLevelIndex, int dungeonIndex, double rating) =>
        Send("dungeon_level_completed", "@base dungeon_level:double dungeon:int rating:double", dungeonLevelIndex + 1, dungeonIndex + 1, rating);

    public void DungeonLevelFailed(int dungeonIndex, int dungeonLevelIndex, double rating) =>
        Send("dungeon_failed", DungeonKeys + " rating:double", dungeonIndex + 1, dungeonLevelIndex + 1, rating);

    public void DungeonCompleted(int dungeonIndex) => Send("dungeon_completed", "@base dungeon:int", dungeonIndex + 1);

    /// <summary>
    /// The two texts after the floor fill Empty_1 and Empty_2. Dropping one would make BuildParams
    /// read past the end of the values. The capital E differs from the completed and failed events
    /// and is part of the key name.
    /// </summary>
    public void TowerFloorStarted(int floorIndex) =>
        Send("tower_floor_entered", "floor:int Empty_1:text Empty_2:text @card @pet", floorIndex + 1, "", "");

    public void TowerFloorCompleted(int floorIndex, double rating) =>
        Send("tower_floor_completed", "floor:int empty_1:text empty_2:text @card @pet rating:double", floorIndex + 1, "", "", rating);

    public void TowerFloorFailed(int floorIndex, double rating) =>
        Send("tower_floor_failed", "floor:int empty_1:text empty_2:text @card @pet rating:double", floorIndex + 1, "", "", rating);

    public void TowerRewardClaimed(int floorIndex) =>
        Send("tower_reward_claimed", "floor:int Empty_1:text Empty_2:text @card @pet", floorIndex + 1, "", "");

    /// <summary>Sends nothing, because the tower is endless.</summary>
    public void TowerCompleted() { }

    public void TowerActivated() => Send("tower_activated", "@base");

    public void TowerUnlocked() => Send("tower_unlocked", "@base");

    private string LevelId => Level.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// A status without its own case is reported as "undefined" rather than throwing.
    /// </summary>
    private static string GetPlayerFailedStatusEventName(PlayerFailedStatus status) => status switch
    {
        PlayerFailedStatus.NotFailed => "not_failed",
        PlayerFailedStatus.InLevel => "in_level",
        PlayerFailedStatus.EndLevel => "end_level",
        PlayerFailedStatus.Boss => "boss",
        _ => "undefined",
    };
}
