using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Makes the most of a run's coins on the results screen.</summary>
internal static class ResultsBot
{
    /// <summary>How much of the diamonds the player gives to multiply a run's coins.</summary>
    private const float DiamondShareForCoins = 0.1f;

    /// <summary>
    /// Stops the results screen's wheel at its best segment, as everybody learns to: for a video while any are left today, then for
    /// diamonds that are easily spared.
    /// </summary>
    public static IEnumerator<Wait> MultiplyCoins()
    {
        yield return Wait.For(Bot.WaitFor(static () => UIManager.Instance.CurrentState != State.InGame, "the results"));
        yield return Wait.Seconds(1.5f);
        if (Scenes.Find<LevelSuccessMultiplierContainer>() is not { } offer || FindMultiplier(offer) is not { } button)
        {
            yield break;
        }

        float best = WheelSettings.Current.Segments.Max(static segment => segment.multiplier);
        yield return Wait.For(Bot.WaitFor(() => offer.FortuneWheel.Multiplier == best, "the wheel's best segment"));
        yield return Wait.For(Bot.WatchVideo(button));
    }

    private static Button? FindMultiplier(LevelSuccessMultiplierContainer offer)
    {
        if (offer.VideoButton.IsAvailable && Bot.CanTap(offer.VideoButton))
        {
            return offer.VideoButton;
        }

        bool isCheap = LevelSuccessMultiplier.DiamondPrice <= DiamondShareForCoins * CurrencyType.Diamond.Balance();
        return isCheap && Bot.CanTap(offer.DiamondButton) ? offer.DiamondButton : null;
    }
}
