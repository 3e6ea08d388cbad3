using Engine;

namespace Game;

/// <summary>Quiet, rate-limited sounds for frequent events in a run. Important sounds go through <see cref="AudioManager"/>.</summary>
public sealed class RunSounds
{
    private static readonly PerRun<RunSounds> _current = new(static () => new RunSounds());

    public static RunSounds Current => _current.Value;

    public Voice Shot { get; } = new("shot", volume: 0.2f, cooldown: 0.09f);

    public Voice Hit { get; } = new("hit", volume: 0.25f, cooldown: 0.11f);

    public Voice BlockBroken { get; } = new("block_break", volume: 0.6f, cooldown: 0.06f);

    public Voice BadGate { get; } = new("gate_bad", volume: 0.7f, cooldown: 0.1f);

    /// <summary>Played when warriors are collected from a time machine.</summary>
    public Voice Joined { get; } = new("gate_good", volume: 0.6f, cooldown: 0.1f);

    public Voice WarriorDied { get; } = new("enemy_die", volume: 0.4f, cooldown: 0.12f);

    public sealed class Voice(string name, float volume, float cooldown)
    {
        private readonly Loading<Sound> _sound = Assets.Load<Sound>(name);
        private readonly Speaker _speaker = new() { Volume = volume };
        private double _next;

        public void Play()
        {
            if (Time.Real >= _next && AudioManager.Instance.IsAudioOn)
            {
                _next = Time.Real + cooldown;
                _speaker.Play(_sound.Asset);
            }
        }
    }
}
