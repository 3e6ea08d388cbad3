using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>One row of hexagons across the road.</summary>
public sealed class LevelEndLayer : SceneObject
{
    private static readonly Color[] _colors = Array.ConvertAll(["#F0545C", "#FF9F3A", "#FFD94A", "#5CD06A", "#4CB4F5", "#A070F0"], static hex => Color.FromHex(hex));

    public List<Hexagon> Hexagons { get; } = [];

    public Hexagon MostBroken => Hexagons.MaxBy(static hexagon => hexagon.BrokenShare)!;

    public bool IsAnyHexagonsKilled
    {
        get
        {
            foreach (var hexagon in Hexagons)
            {
                if (hexagon.IsKilled)
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <param name="layerIndex">1-based index within the layer group.</param>
    public void Init(Vector3 point, LevelEndHexData group, float health, int layerIndex, float reward, bool enableDiamond)
    {
        WorldPosition = point;
        var color = Color.Lerp(_colors[(layerIndex - 1) % _colors.Length], group.Color, 0.15f);
        for (int i = 0; i < group.hexOffsetsX.Count; i++)
        {
            var hexagon = Add(new Hexagon { Name = $"Hexagon_{i + 1}", LocalPosition = new Vector3(group.hexOffsetsX[i], 0, 0) });
            hexagon.Init(MathF.Round(health), reward, layerIndex, color, i);
            Hexagons.Add(hexagon);
        }

        if (enableDiamond && Hexagons.Count > 0)
        {
            Hexagons[Rng.Shared.NextInt(Hexagons.Count)].EnableDiamond();
        }
    }
}
