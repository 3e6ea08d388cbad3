using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>One row of hexagons across the road.</summary>
public sealed class LevelEndLayer : SceneObject
{
    private readonly List<Hexagon> _hexagons = [];

    public IReadOnlyList<Hexagon> Hexagons => _hexagons;

    public bool IsAnyHexagonsKilled => _hexagons.Exists(static hexagon => hexagon.IsKilled);

    /// <param name="layerIndex">Counts from 1 in each era's layers.</param>
    public void Init(Vector3 point, LevelEndHexData group, float health, int layerIndex, bool enableDiamond)
    {
        WorldPosition = point;
        float reward = group.useConstantHexReward ? group.hexReward : health;
        for (int i = 0; i < group.hexOffsetsX.Count; i++)
        {
            var hexagon = Add(new Hexagon { Name = $"Hexagon_{i + 1}", LocalPosition = new Vector3(group.hexOffsetsX[i], 0, 0) });
            hexagon.Init(health, reward, layerIndex, group.Color, edge: i == 0 ? -1 : i == group.hexOffsetsX.Count - 1 ? 1 : 0);
            _hexagons.Add(hexagon);
        }

        if (enableDiamond && _hexagons.Count > 0)
        {
            _hexagons[Rng.Shared.NextInt(_hexagons.Count)].EnableDiamond();
        }
    }
}
