using System.Globalization;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Pets;

namespace Game.Extras;

/// <summary>More events of <see cref="OmbreluxLogger"/>.</summary>
public static class AnalyticsExtras
{
    extension(OmbreluxLogger logger)
    {
        /// <summary>Formats one key per line, for debugging.</summary>
        public static string GetParamsString(Params parameters) =>
            string.Concat(parameters.Entries().Select(static entry => $"{entry.Key}:{entry.Value}\n"));

        /// <summary>Sends an event named <paramref name="type"/> + <paramref name="source"/>.</summary>
        public void SendCustomEvent(string type, string source, Params? parameters = null) =>
            logger.SendEventAndLog(type + source, parameters ?? Params.New());

        public void SendLevelFailed() => Ombrelux.LevelFailed(logger.Level, logger.Level.ToString(CultureInfo.InvariantCulture), null);

        public void SendHardLevelFailed(PlayerFailedStatus playerFailedStatus) => logger.SendHardLevelCompleted("fail", playerFailedStatus switch
        {
            PlayerFailedStatus.NotFailed => "not_failed",
            PlayerFailedStatus.InLevel => "in_level",
            PlayerFailedStatus.EndLevel => "end_level",
            PlayerFailedStatus.Boss => "boss",
            _ => "undefined",
        });

        public void TowerUnlocked() => logger.Send("tower_unlocked", OmbreluxLogger.PlayerKeys);

        public void PetDowngraded(PetType petType, RarityQuality rarity, int levelBeforeDowngrade) => logger.Send(
            "pet_downgraded", $"pet_type:text rarity:text {PetAnalyticsEvents.Keys} downgrade_level:int", petType.ToString(), rarity.ToString(), levelBeforeDowngrade);
    }
}
