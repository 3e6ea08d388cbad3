using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>
/// The crowd that a sensible player has on a main-game road. An estimate of what the <see cref="BalanceTable.Upgrades"/> bought so far add:
/// after a change of their gains or prices, compare it with the runs of the automatic player.
/// </summary>
internal sealed class ExpectedCrowd
{
    /// <param name="machines">The time machines so far.</param>
    public ExpectedCrowd(Era era, int level, int machines)
    {
        // In runs whose coins were spent on upgrades. The savings from the era before count, but a new timeline starts without any.
        bool opensTimeline = GameContent.Current.Timelines.GetActiveTimelineList().Exists(timeline => timeline.Eras[0] == era);
        int headStart = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard ? 3 : opensTimeline ? 0 : 1;
        int runs = Math.Min(level + headStart, 8);

        float perMachine = MathF.Min(4.5f, 1.5f + 0.5f * runs); // TimeMachine
        float warriors = 1 + 1.5f * (runs - 1) + perMachine * machines; // AddWarrior
        HitsPerSecond = warriors * (1 + 0.1f * runs); // FireRate
        DamagePerSecond = HitsPerSecond * (1 + 0.15f * runs); // Evolve
    }

    public float HitsPerSecond { get; }

    /// <summary>Before the era's strength.</summary>
    public float DamagePerSecond { get; }
}
