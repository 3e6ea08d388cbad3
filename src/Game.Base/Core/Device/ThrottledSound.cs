using Engine;

namespace Game.Core;

/// <summary>A frequent sound that plays at most once per cooldown, on a channel of its own.</summary>
/// <param name="ducks">True to play more quietly while an important sound is heard.</param>
public sealed class ThrottledSound(string name, float volume, float cooldown, bool ducks = false)
{
    private const float DuckedVolume = 0.45f;

    private readonly LoadOperation<Sound> _sound = Assets.Load<Sound>(name);
    private readonly SoundChannel _speaker = new();
    private double _nextPlayTime;

    public void Play(Sound? variant = null)
    {
        if (Time.Real >= _nextPlayTime && AudioManager.Instance.IsAudioOn)
        {
            _nextPlayTime = Time.Real + cooldown;
            _speaker.Volume = ducks && AudioManager.Instance.CurrentSound != null ? volume * DuckedVolume : volume;
            _speaker.Play(variant ?? _sound.Asset);
        }
    }
}
