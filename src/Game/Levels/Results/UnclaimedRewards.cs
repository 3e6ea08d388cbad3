using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Levels;

/// <summary>
/// The rewards that a result screen grants a moment after a run was booked. They are saved as owed together with the progress, so
/// if the game ends before the screen does, the next level load grants them.
/// </summary>
public static class UnclaimedRewards
{
    public static float GetLevelEndMultiplier(CurrencyType currency) => StatsCalculator.Instance.GetStat(
        currency == CurrencyType.Coin ? StatType.LevelEndCoinMultiplier : StatType.LevelEndDiamondMultiplier, StatSourceFlag.All);

    /// <summary>Notes what the level-end stats add to the run's earnings. The caller saves.</summary>
    public static void OweBonuses()
    {
        LevelData.Current.UnclaimedCoins = GetBonus(CurrencyType.Coin);
        LevelData.Current.UnclaimedDiamonds = GetBonus(CurrencyType.Diamond);
    }

    /// <summary>Grants and saves what the level-end stats have added to one currency.</summary>
    /// <returns>The amount; 0 if none is owed.</returns>
    public static float GrantBonus(CurrencyType currency)
    {
        ref float owed = ref currency == CurrencyType.Coin ? ref LevelData.Current.UnclaimedCoins : ref LevelData.Current.UnclaimedDiamonds;
        float bonus = owed;
        owed = 0;
        if (bonus > 0)
        {
            RewardGranter.Grant(new CurrencyOperationData(currency, bonus, GameMode.MainGame, CurrencyActionSource.InLevel));
        }

        return bonus;
    }

    /// <summary>The era before the current one, whose rewards are paid for completing an era or a timeline.</summary>
    public static Era GetCompletedEra(CompletedStage stage) =>
        stage == CompletedStage.Timeline ? GameplayRuntimeConfig.LastCompletedTimeline.GetLastEra() : GameplayRuntimeConfig.LastCompletedEra;

    /// <summary>Grants and saves whatever is still owed.</summary>
    public static void GrantAll()
    {
        var owed = LevelData.Current;
        if (owed is { UnclaimedCoins: 0, UnclaimedDiamonds: 0, UnclaimedStage: CompletedStage.None, UnclaimedChallengeRewards: null })
        {
            return;
        }

        var stage = owed.UnclaimedStage;
        owed.UnclaimedStage = CompletedStage.None;
        RewardGranter.Grant(() =>
        {
            GrantBonus(CurrencyType.Coin);
            GrantBonus(CurrencyType.Diamond);
            owed.UnclaimedChallengeRewards?.ForEach(static reward => Credit(reward.CurrencyType, reward.Value));
            owed.UnclaimedChallengeRewards = null;
            if (stage != CompletedStage.None)
            {
                GrantEra(GetCompletedEra(stage), stage == CompletedStage.Timeline);
            }
        });
    }

    private static float GetBonus(CurrencyType currency) =>
        CurrencyManager.Instance.GetCollectedAmountInLevel(currency) * MathF.Max(0, GetLevelEndMultiplier(currency) - 1);

    private static void GrantEra(Era era, bool endsTimeline)
    {
        Credit(CurrencyType.Diamond, era.GetDiamondReward());
        Credit(CurrencyType.CommonKey, era.GetCommonKeyReward());
        Credit(CurrencyType.RareKey, era.RareKeyReward);
        EnergyManager.Instance.EnergyController.IncrementEnergy(era.GetEnergyReward(), endsTimeline ? EnergySource.TimelineComplete : EnergySource.EraComplete);
        OmbreluxLogger.Current.DiamondEarned(endsTimeline ? "timeline_completed" : "era_completed", (int)era.GetDiamondReward());
    }

    private static void Credit(CurrencyType currency, float amount)
    {
        if (amount > 0)
        {
            currency.Credit(amount, GameMode.MainGame, CurrencyActionSource.LevelComplete);
        }
    }
}
