using Engine;
using Game.Core;

namespace Game.Hero.Screens;

/// <summary>Sounds with a channel of their own, so that the button's click doesn't cut them off.</summary>
internal static class HeroSounds
{
    public const string ChestRattle = "hero_chest_rattle", ChestOpen = "hero_chest_open", Equip = "hero_equip";

    private static readonly PerHost<SoundChannel> _channel = new(static () => new());

    public static void Play(string name) => _channel.Value.Play(AudioManager.Instance.IsAudioOn ? Assets.Get<Sound>(name) : null);
}
