using Engine;

namespace Game;

/// <summary>Plays the effects when sound is on. A new one cuts the one before.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    private readonly Speaker _standardEffectsSource = new();
    private readonly Dictionary<AudioTypes, Loading<Sound>> _clips = [];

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
            _standardEffectsSource.Play(_clips.GetValueOrDefault(audioType)?.Asset);
        }
    }

    /// <summary>The sounds are read in the background, so that the first one doesn't hold up the game.</summary>
    protected override void OnEnabled()
    {
        foreach (var (type, name) in Tables.Get<AudioSettings>("audio").AudioClips)
        {
            _clips[type] = Assets.Load<Sound>(name);
        }
    }
}
