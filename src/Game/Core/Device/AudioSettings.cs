namespace Game;

/// <summary>The sound of each effect, by its name.</summary>
public sealed class AudioSettings
{
    public Dictionary<AudioTypes, string> AudioClips = [];
}
