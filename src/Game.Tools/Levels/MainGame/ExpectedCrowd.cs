using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>
/// The crowd that a sensible player has on a main-game road. An estimate of what the <see cref="BalanceTable.Upgrades"/> bought so far add:
/// after a change of their gains or prices, compare it with the runs that <c>--auto 100 --headless</c> prints.
/// </summary>
internal sealed class ExpectedCrowd
{
    private const int MaxRuns = 8; // healths and locks on later roads rise no further
    private const float FirstWarriorsPerMachine = 1.5f, MaxWarriorsPerMachine = 4.5f;

    // What the upgrades bought after one run add.
    private const float WarriorGain = 1.5f, WarriorsPerMachineGain = 0.5f, FireRateGain = 0.1f, DamageGain = 0.15f;

    /// <param name="machines">The time machines so far.</param>
    public ExpectedCrowd(Era era, int level, int machines)
    {
        // In runs whose coins were spent on upgrades. The savings from the era before count, but a new timeline starts without any.
        bool opensTimeline = GameContent.Current.Timelines.GetActiveTimelineList().Exists(timeline => timeline.Eras[0] == era);
        int headStart = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard ? 3 : opensTimeline ? 0 : 1;
        int runs = Math.Min(level + headStart, MaxRuns);

        float perMachine = MathF.Min(MaxWarriorsPerMachine, FirstWarriorsPerMachine + WarriorsPerMachineGain * runs);
        float warriors = 1 + WarriorGain * (runs - 1) + perMachine * machines;
        HitsPerSecond = warriors * (1 + FireRateGain * runs);
        DamagePerSecond = HitsPerSecond * (1 + DamageGain * runs);
    }

    public float HitsPerSecond { get; }

    /// <summary>Before the era's strength.</summary>
    public float DamagePerSecond { get; }
}
