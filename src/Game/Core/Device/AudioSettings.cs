using Engine;

namespace Game;

/// <summary>The sound of each effect.</summary>
public sealed class AudioSettings
{
    public Dictionary<AudioTypes, Sound> AudioClips = [];

    public Sound? GetAudioByType(AudioTypes audioType) => AudioClips.GetValueOrDefault(audioType);
}
