using Game.Integration;
using Game.Pets;
using static Game.Integration.OmbreluxLogger;

namespace Game.Modes;

/// <summary>The analytics events of the tower and its fund. Indices are passed 0-based and sent 1-based.</summary>
public static class TowerAnalyticsEvents
{
    private const string PetKeys = PetAnalyticsEvents.Keys;
    private const string FloorKeys = $"{PetAnalyticsEvents.CardKey} {PetKeys}";

    extension(OmbreluxLogger logger)
    {
        public void TowerFloorStarted(int floorIndex) =>
            logger.Send("tower_floor_entered", $"floor:int Empty_1:text Empty_2:text {FloorKeys}", floorIndex + 1, "", "");

        public void TowerFloorCompleted(int floorIndex, double rating) =>
            logger.Send("tower_floor_completed", $"floor:int empty_1:text empty_2:text {FloorKeys} rating:double", floorIndex + 1, "", "", rating);

        public void TowerFloorFailed(int floorIndex, double rating) =>
            logger.Send("tower_floor_failed", $"floor:int empty_1:text empty_2:text {FloorKeys} rating:double", floorIndex + 1, "", "", rating);

        public void TowerRewardClaimed(int floorIndex) =>
            logger.Send("tower_reward_claimed", $"floor:int Empty_1:text Empty_2:text {FloorKeys}", floorIndex + 1, "", "");

        /// <summary>Sends nothing, because the tower is endless.</summary>
        public void TowerCompleted() { }

        public void TowerActivated() => logger.Send("tower_activated", PlayerKeys);

        public void TowerFundActivated(int fundIndex) => logger.Send("tower_fund_activated", $"fund:text {PetKeys}", fundIndex + 1);

        public void TowerFundStepUnlocked(int fundIndex, int stepIndex) =>
            logger.Send("tower_fund_step_unlocked", $"fund:text step:int {PetKeys}", fundIndex + 1, stepIndex + 1);

        public void TowerFundRewardClaimed(int fundIndex, int stepIndex, bool isPremiumReward) =>
            logger.Send("tower_fund_reward_claimed", $"fund:text step:int reward_type:text {PetKeys}",
                fundIndex + 1, stepIndex + 1, GetRewardTrackName(isPremiumReward));

        /// <param name="step">The number of unlocked steps.</param>
        public void TowerFundPremiumActivated(int fundIndex, int step) =>
            logger.Send("tower_fund_premium_activated", $"fund:text step:int {PetKeys}", fundIndex + 1, step);

        public void TowerFundClicked() => logger.Send("tower_fund_clicked", PlayerKeys);
    }
}
