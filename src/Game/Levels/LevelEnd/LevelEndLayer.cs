using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>One row of hexagons across the road.</summary>
public sealed class LevelEndLayer : SceneObject
{
    /// <summary>From the weakest layer of a wall to the strongest.</summary>
    private static readonly Color[] _colors = Array.ConvertAll(["#5CD06A", "#FFD94A", "#FF9F3A", "#F0545C", "#A070F0"], static hex => Color.FromHex(hex));

    private readonly List<Hexagon> _hexagons = [];

    public IReadOnlyList<Hexagon> Hexagons => _hexagons;

    public bool IsAnyHexagonsKilled
    {
        get
        {
            foreach (var hexagon in _hexagons)
            {
                if (hexagon.IsKilled)
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <param name="depth">How far through the wall, from 0 to 1.</param>
    public static Color GetColor(Color era, float depth)
    {
        float place = depth * (_colors.Length - 1);
        int index = Math.Min((int)place, _colors.Length - 2);
        return Color.Lerp(Color.Lerp(_colors[index], _colors[index + 1], place - index), era, 0.15f);
    }

    /// <param name="layerIndex">Counts from 1 in each era's layers.</param>
    public void Init(Vector3 point, LevelEndHexData block, float health, int layerIndex, Color color, bool enableDiamond)
    {
        WorldPosition = point;
        float reward = block.useConstantHexReward ? block.hexReward : health;
        for (int i = 0; i < block.hexOffsetsX.Count; i++)
        {
            var hexagon = Add(new Hexagon { Name = $"Hexagon_{i + 1}", LocalPosition = new Vector3(block.hexOffsetsX[i], 0, 0) });
            hexagon.Init(health, reward, layerIndex, color, edge: i == 0 ? -1 : i == block.hexOffsetsX.Count - 1 ? 1 : 0);
            _hexagons.Add(hexagon);
        }

        if (enableDiamond && _hexagons.Count > 0)
        {
            _hexagons[Rng.Shared.NextInt(_hexagons.Count)].EnableDiamond();
        }
    }
}
