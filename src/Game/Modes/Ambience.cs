using Engine;
using Game.Core;

namespace Game.Modes;

/// <summary>Loops a background sound for as long as its object lives.</summary>
internal sealed class Ambience(string sound) : Component
{
    private readonly SoundChannel _channel = new() { Loops = true, Volume = 0.7f };

    protected override void OnCreated() => AudioManager.Instance.PlayOn(_channel, sound);

    protected override void OnDestroyed() => _channel.Stop();
}
