using Engine;

namespace Game;

/// <summary>Plays the effects when sound is on. A new one cuts the one before.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    private readonly Speaker _standardEffectsSource = new();
    private AudioSettings? _audioSettings;

    public bool IsAudioOn
    {
        get => AppUsage.soundsEnabled;
        set => AppUsage.soundsEnabled = value;
    }

    /// <summary>What would be heard now.</summary>
    public Sound? Playing => _standardEffectsSource.Playing;

    private static AppUsageData AppUsage => DataManager.Instance.GetSaveableData<AppUsageData>();

    public void PlayAudio(AudioTypes audioType)
    {
        if (IsAudioOn)
        {
            _standardEffectsSource.Play(_audioSettings?.GetAudioByType(audioType));
        }
    }

    protected override void OnEnabled()
    {
        _audioSettings = Tables.Get<AudioSettings>("audio");
        _audioSettings.Load();
    }
}
