using Engine;

namespace Game;

/// <summary>The sound of each effect, by its name.</summary>
public sealed class AudioSettings
{
    public Dictionary<AudioTypes, string> AudioClips = [];

    private readonly Dictionary<AudioTypes, Loading<Sound>> _clips = [];

    /// <summary>Have the sounds read in the background, so that the first one doesn't hold up the game.</summary>
    public void Load()
    {
        foreach (var (type, name) in AudioClips)
        {
            _clips[type] = Assets.Load<Sound>(name);
        }
    }

    /// <summary>Null when there is none, or not yet.</summary>
    public Sound? GetAudioByType(AudioTypes audioType) => _clips.GetValueOrDefault(audioType)?.Asset;
}
