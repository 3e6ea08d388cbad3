using Engine;

namespace Game.Core;

/// <summary>Plays sound effects on one channel: a new effect interrupts the previous one.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    /// <summary>In seconds. An effect that repeats faster, such as a machine gaining many levels at once, becomes a buzz.</summary>
    private const double RepeatInterval = 0.1;

    private readonly SoundChannel _standardEffectsSource = new();
    private readonly double[] _nextPlayTimes = new double[Enum.GetValues<AudioTypes>().Length];
    private AudioSettings? _audioSettings;

    public bool IsAudioOn
    {
        get => Preferences.IsAudioOn;
        set => Preferences.IsAudioOn = value;
    }

    public Sound? CurrentSound => _standardEffectsSource.Playing;

    private static IDevicePreferences Preferences => Settings.Get<IDevicePreferences>();

    /// <summary>Plays a sound on a channel of the caller's own, where no other sound cuts it off. Silent while audio is off.</summary>
    public void PlayOn(SoundChannel channel, string soundName) => channel.Play(IsAudioOn ? Assets.Get<Sound>(soundName) : null);

    public void PlayAudio(AudioTypes audioType)
    {
        ref double nextPlayTime = ref _nextPlayTimes[(int)audioType];
        if (IsAudioOn && Time.Real >= nextPlayTime)
        {
            nextPlayTime = Time.Real + RepeatInterval;
            _standardEffectsSource.Play(_audioSettings?.GetAudioByType(audioType));
        }
    }

    protected override void OnEnabled()
    {
        _audioSettings = Tables.Get<AudioSettings>("audio");
        _audioSettings.Load();
    }
}
