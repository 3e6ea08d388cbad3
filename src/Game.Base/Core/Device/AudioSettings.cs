using Engine;

namespace Game.Core;

/// <summary>Maps each sound effect to its asset name.</summary>
public sealed class AudioSettings
{
    public Dictionary<AudioTypes, string> AudioClips = [];

    private readonly Dictionary<AudioTypes, LoadOperation<Sound>> _clips = [];

    /// <summary>Preloads the clips in the background to avoid a hitch on first playback.</summary>
    public void Load()
    {
        foreach (var (type, name) in AudioClips)
        {
            _clips[type] = Assets.Load<Sound>(name);
        }
    }

    /// <summary>Returns null if the clip is missing or still loading.</summary>
    public Sound? GetAudioByType(AudioTypes audioType) => _clips.GetValueOrDefault(audioType)?.Asset;
}
