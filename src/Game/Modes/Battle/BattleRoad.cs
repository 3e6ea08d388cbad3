using System.Numerics;
using Engine;

namespace Game.Modes;

/// <summary>The arena: floor, fences, spikes and stands, closed by the gate that everything comes out of.</summary>
public sealed class BattleRoad : SceneObject
{
    public const float GateZ = 55;

    private const float StartZ = -15, FenceX = 5.5f, SpikesX = 6.5f;

    /// <summary>What follows the arena's prefix in its model names.</summary>
    public static readonly string[] Parts = ["floor", "emblem", "fence", "spikes_1", "spikes_2", "stands_1", "stands_2", "gate"];

    private readonly string _arena;

    /// <param name="seed">Arranges the spikes and spectators, so that a level looks the same on every entry.</param>
    public BattleRoad(BattleVisualsSettings settings, int seed)
    {
        _arena = settings.Arena;
        Sky.TopColor = settings.SkyTop;
        Sky.BottomColor = settings.Fog;
        Sky.FogColor = settings.Fog;
        Sky.FogStart = settings.FogStart;
        Sky.FogEnd = settings.FogEnd;
        Components =
        [
            Strip(0, 10, 0, "floor"),
            Strip(0, 10, seed, "stands_1", "stands_2"),
            Strip(-FenceX, 5, 0, "fence"),
            Strip(FenceX, 5, 0, "fence"),
            Strip(-SpikesX, 2.5f, seed, "spikes_1", "spikes_2"),
            Strip(SpikesX, 2.5f, seed + 1, "spikes_1", "spikes_2"),
            new ModelView { Model = Load("emblem") },
        ];
        Add(new SceneObject { Name = "Gate", LocalPosition = new(0, 0, GateZ), Components = [new ModelView { Model = Load("gate") }] });
    }

    private Model Load(string part) => Assets.Get<Model>($"{_arena}_{part}");

    private StripView Strip(float x, float spacing, int seed, params string[] parts) => new()
    {
        Models = Array.ConvertAll(parts, Load),
        Spacing = spacing,
        Seed = seed,
        From = new Vector3(x, 0, StartZ),
        To = new Vector3(x, 0, GateZ),
    };
}
