using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Quiet, rate-limited sounds for frequent events in a run. Important sounds go through <see cref="AudioManager"/>.</summary>
public sealed class RunSounds
{
    private static readonly PerHost<RunSounds> _current = new(static () => new RunSounds());

    public static RunSounds Current => _current.Value;

    public ThrottledSound Shot { get; } = new("shot", volume: 0.3f, cooldown: 0.11f, ducks: true);

    public ThrottledSound Hit { get; } = new("hit", volume: 0.3f, cooldown: 0.11f, ducks: true);

    public ThrottledSound Skill { get; } = new("shot_magic", volume: 0.9f, cooldown: 0.1f);

    public ThrottledSound BlockBroken { get; } = new("block_break", volume: 0.6f, cooldown: 0.1f);

    public ThrottledSound NegativeGate { get; } = new("gate_bad", volume: 0.7f, cooldown: 0.1f);

    /// <summary>Played when warriors are collected from a time machine.</summary>
    public ThrottledSound WarriorsJoined { get; } = new("gate_good", volume: 0.6f, cooldown: 0.1f);

    public ThrottledSound WarriorDied { get; } = new("warrior_die", volume: 0.8f, cooldown: 0.12f);

    public ThrottledSound Explosion { get; } = new("barrel_die", volume: 0.8f, cooldown: 0.1f);

    public ThrottledSound BossLanded { get; } = new("boss_land", volume: 1, cooldown: 0.1f);
}
