using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Modes;

/// <summary>The sounds and particles of the dungeon's traps.</summary>
internal sealed class DungeonEffects
{
    private static readonly PerHost<DungeonEffects> _current = new(static () => new DungeonEffects());

    private readonly Effect _impact = Assets.Get<Effect>("heavy_impact");

    public static DungeonEffects Current => _current.Value;

    public ThrottledSound Door { get; } = new("dungeon_door", volume: 0.8f, cooldown: 0.1f);

    public ThrottledSound Hammer { get; } = new("dungeon_hammer", volume: 0.7f, cooldown: 0.1f);

    public ThrottledSound Spikes { get; } = new("dungeon_spikes", volume: 0.6f, cooldown: 0.1f);

    public ThrottledSound Fall { get; } = new("dungeon_fall", volume: 0.7f, cooldown: 0.1f);

    public void PlayImpact(Vector3 position, float radius)
    {
        _impact.Take(position)?.LocalScale = new Vector3(radius / 2);
        GroundWave.Show(position, radius * 1.5f, GroundWave.Blast);
    }
}
