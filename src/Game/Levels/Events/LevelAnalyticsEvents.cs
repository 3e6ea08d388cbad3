using System.Globalization;
using Game.Integration;
using static Game.Integration.OmbreluxLogger;

namespace Game.Levels;

/// <summary>The analytics events of the main game.</summary>
public static class LevelAnalyticsEvents
{
    private const string LevelKeys =
        "@champion_type:text @champion_2_type:text @champion_3_type:text @champion_count:int @purchased_card_count:int " +
        $"{MoneyKeys} @pet_count:int rating:double";

    extension(OmbreluxLogger logger)
    {
        private string LevelId => logger.Level.ToString(CultureInfo.InvariantCulture);

        public void SendLevelStarted(double rating) => Ombrelux.LevelStarted(logger.Level, logger.LevelId, BuildParams(LevelKeys, rating));

        public void SendLevelCompleted(double rating) => Ombrelux.LevelCompleted(logger.Level, logger.LevelId, BuildParams(LevelKeys, rating));

        public void SendHardLevelSuccessful() => logger.SendHardLevelCompleted("success", "not_failed");

        public void SendHardLevelCompleted(string status, string failedStatus) => logger.Send(
            "hard_level_completed",
            $"{PlayerKeys} completed_hard_level:double complete_status:text player_failed_status:text",
            logger.LevelInEra,
            status,
            failedStatus);

        public void EraCompleted(int globalEraIndex, double rating) =>
            logger.Send("era_completed", $"{PlayerKeys} completed_era:int rating:double", globalEraIndex, rating);

        public void TimelineCompleted(int timelineIndex) => logger.Send("timeline_completed", $"{PlayerKeys} completed_timeline:int", timelineIndex + 1);
    }
}
