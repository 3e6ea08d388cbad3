namespace Game.Core;

/// <summary>Refills something saved by an amount for each full cooldown, counted from a saved date.</summary>
public readonly record struct Regeneration(double CooldownSeconds, int Amount = 1)
{
    private const double ClockToleranceSeconds = 10;

    /// <param name="start">Moves on by the cooldowns that were used, so that the rest counts towards the next.</param>
    /// <param name="missing">The most that can be refilled.</param>
    /// <returns>How much was refilled.</returns>
    public int Refill(ref DateTime start, DateTime now, int missing)
    {
        double cooldowns = Math.Floor((now - start).TotalSeconds / CooldownSeconds);
        int count = (int)Math.Clamp(cooldowns * Amount, 0, Math.Max(0, missing));
        start = start.AddSeconds(CooldownSeconds * (count / Amount));
        return count;
    }

    /// <summary>The time until the next refill.</summary>
    public double GetSecondsLeft(DateTime start) => CooldownSeconds - (GameClock.Now - start).TotalSeconds % CooldownSeconds;

    /// <summary>Starts the cooldown now if it would start in the future.</summary>
    /// <returns>True if it did.</returns>
    public bool TryPullBack(ref DateTime start)
    {
        var now = GameClock.Now;
        bool isAhead = (start - now).TotalSeconds > CooldownSeconds + ClockToleranceSeconds;
        start = isAhead ? now : start;
        return isAhead;
    }
}
