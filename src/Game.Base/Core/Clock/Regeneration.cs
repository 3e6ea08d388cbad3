namespace Game.Core;

/// <summary>Refills something saved, such as energy, by an amount for each full cooldown. Cooldowns are counted from a saved date.</summary>
public sealed class Regeneration(double cooldownSeconds, int amount = 1)
{
    private const double ClockToleranceSeconds = 10;

    /// <param name="start">Moves on by the cooldowns that were used, so that the rest counts towards the next.</param>
    /// <param name="missing">The most that can be refilled.</param>
    /// <returns>How much was refilled.</returns>
    public int Refill(ref DateTime start, DateTime now, int missing)
    {
        if (missing <= 0)
        {
            return 0;
        }

        double cooldowns = Math.Floor((now - start).TotalSeconds / cooldownSeconds);
        int count = (int)Math.Clamp(cooldowns * amount, 0, missing);
        start = start.AddSeconds(cooldownSeconds * (count / amount));
        return count;
    }

    /// <summary>The time until the next refill.</summary>
    public double GetSecondsLeft(DateTime start) => cooldownSeconds - (GameClock.Now - start).TotalSeconds % cooldownSeconds;

    /// <summary>Starts the cooldown now if it would start in the future.</summary>
    /// <returns>True if it did.</returns>
    public bool TryPullBack(ref DateTime start)
    {
        var now = GameClock.Now;
        bool isAhead = (start - now).TotalSeconds > cooldownSeconds + ClockToleranceSeconds;
        start = isAhead ? now : start;
        return isAhead;
    }
}
