using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Levels;

/// <summary>
/// The rewards that a result screen pays a moment after a run was booked. They are saved as owed together with the progress, so
/// if the game ends before the screen pays them, the next level load does.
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

    /// <summary>The caller pays the bonus and saves.</summary>
    public static void MarkBonusPaid(CurrencyType currency) => (currency == CurrencyType.Coin ? ref LevelData.Current.UnclaimedCoins : ref LevelData.Current.UnclaimedDiamonds) = 0;

    /// <summary>The era before the current one, whose rewards are paid for completing an era or a timeline.</summary>
    public static Era GetCompletedEra(CompletedStage stage) =>
        stage == CompletedStage.Timeline ? GameplayRuntimeConfig.Instance.LastCompletedTimeline.GetLastEra() : GameplayRuntimeConfig.Instance.LastCompletedEra;

    /// <summary>Pays and saves whatever is still owed.</summary>
    public static void Pay()
    {
        var owed = LevelData.Current;
        if (owed is { UnclaimedCoins: 0, UnclaimedDiamonds: 0, UnclaimedStage: CompletedStage.None, UnclaimedChallengeRewards: null })
        {
            return;
        }

        float coins = owed.UnclaimedCoins;
        float diamonds = owed.UnclaimedDiamonds;
        var stage = owed.UnclaimedStage;
        owed.UnclaimedCoins = 0;
        owed.UnclaimedDiamonds = 0;
        owed.UnclaimedStage = CompletedStage.None;
        RewardGranter.Grant(() =>
        {
            Credit(CurrencyType.Coin, coins);
            Credit(CurrencyType.Diamond, diamonds);
            owed.UnclaimedChallengeRewards?.ForEach(static reward => Credit(reward.CurrencyType, reward.Value));
            owed.UnclaimedChallengeRewards = null;
            if (stage != CompletedStage.None)
            {
                PayEra(GetCompletedEra(stage), stage == CompletedStage.Timeline);
            }
        });
    }

    private static float GetBonus(CurrencyType currency) =>
        CurrencyManager.Instance.GetCollectedAmountInLevel(currency) * MathF.Max(0, GetLevelEndMultiplier(currency) - 1);

    private static void PayEra(Era era, bool endsTimeline)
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
            CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(new(currency, amount, GameMode.MainGame, CurrencyActionSource.LevelComplete));
        }
    }
}
