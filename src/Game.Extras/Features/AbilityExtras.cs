/*
 * Lists and logs abilities and missions, and activates missions in bulk. Ability methods combine
 * the manager's configs with its data for each ability, while mission methods take their list from
 * MissionContainer.Current. Log output of both kinds uses the Ability category.
 */
using Game.Core;
using Game.Progression;

namespace Game.Extras;

/// <summary>More of <see cref="AbilityManager"/> and <see cref="MissionManager"/>.</summary>
public static class AbilityExtras
{
    extension(AbilityManager manager)
    {
        // Any status other than Locked counts as unlocked. FindAll returns a new list in config
        // order.
        public List<AbilityConfig> GetUnlockedAbilities() =>
            manager.Config.AbilityConfigs.FindAll(ability => manager.GetAbilityData(ability).Status != AbilityStatus.Locked);

        public void LogAllUnlockedAbilities() => VaskLogger.Log(
            "Unlocked Abilities: \n" +
            string.Concat(manager.GetUnlockedAbilities().Select(ability => $"{ability.Name} - Level: {manager.GetAbilityData(ability).Level}\n")),
            LogCategoryType.Ability);

        public static void LogRarityCountsOnMultiplePurchases(List<AbilityConfig> abilities, int count)
        {
            // An empty list logs nothing, not even the heading.
            if (abilities.Count > 0)
            {
                // Groups by rarity name: two Rare and one Epic give the lines "Rare : 2" and "Epic
                // : 1". The count parameter appears only in the heading and isn't checked against
                // the list.
                var lines = abilities.CountBy(static ability => ability.Rarity.Name).Select(static pair => $"\n{pair.Key} : {pair.Value} ");
                VaskLogger.Log($"Logging rarity counts on {count} purchases{string.Concat(lines)}", LogCategoryType.Ability);
            }
        }
    }

    extension(MissionManager manager)
    {
        // Calls the manager for each mission in container order, without checking whether it is
        // already active.
        public void ActivateAllMissions() => MissionContainer.Current.Missions.ForEach(mission => manager.ActivateMission(mission));

        public void LogAllMissions() => VaskLogger.Log(
            "Missions: \n" + string.Concat(MissionContainer.Current.Missions.Select(
                static mission => $"{mission.Name}: Activated: {mission.IsActive}, Progress: {mission.Data.progress} \n")),
            LogCategoryType.Ability);
    }
}
