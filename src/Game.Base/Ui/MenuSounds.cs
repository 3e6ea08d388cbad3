using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>Quiet accents of the menus. Each has its own channel, so it neither cuts off a jingle nor is cut off by a button.</summary>
public sealed class MenuSounds
{
    private static readonly PerHost<MenuSounds> _current = new(static () => new MenuSounds());

    public static MenuSounds Current => _current.Value;

    /// <summary>A flying reward reaches its counter.</summary>
    public ThrottledSound RewardArrived { get; } = new("reward_tick", volume: 0.45f, cooldown: 0.16f);

    /// <summary>A pet or champion takes its slot.</summary>
    public ThrottledSound Equipped { get; } = new("gate_good", volume: 0.8f, cooldown: 0.1f);

    /// <summary>A dialog or popup opens.</summary>
    public ThrottledSound Opened { get; } = new("window_open", volume: 0.5f, cooldown: 0.2f, ducks: true);

    /// <summary>A short message appears, usually to explain a refused tap.</summary>
    public ThrottledSound Notice { get; } = new("notice", volume: 0.7f, cooldown: 0.2f);
}
