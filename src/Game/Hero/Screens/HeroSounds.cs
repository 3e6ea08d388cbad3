using Engine;
using Game.Core;

namespace Game.Hero.Screens;

/// <summary>Sounds with a channel of their own, so that the button's click doesn't cut them off.</summary>
internal static class HeroSounds
{
    public const string ChestRattle = "hero_chest_rattle", ChestOpen = "hero_chest_open", Equip = "hero_equip";

    private static readonly PerHost<SoundChannel> _channel = new(static () => new());

    public static void Play(string name) => AudioManager.Instance.PlayOn(_channel.Value, name);
}
