using Engine;
using Game.Core;

namespace Game.Modes;

/// <summary>Loops a background sound for as long as its object lives.</summary>
internal sealed class Ambience(string sound) : Component
{
    private readonly SoundChannel _channel = new() { Loops = true, Volume = 0.7f };

    protected override void OnCreated() => _channel.Play(AudioManager.Instance.IsAudioOn ? Assets.Get<Sound>(sound) : null);

    protected override void OnDestroyed() => _channel.Stop();
}
