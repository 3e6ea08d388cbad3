using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>One row of hexagons across the road.</summary>
public sealed class LevelEndLayer : SceneObject
{
    /// <summary>No interface, because <see cref="WallLanes"/> goes through it in every step, and enumerating one would allocate.</summary>
    public List<Hexagon> Hexagons { get; } = [];

    public Color Color { get; private set; }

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
    /// <param name="countsForRecord">False for a layer of the previous era.</param>
    /// <param name="lanes">Multiplies the health by hexagon; those beyond the list keep it.</param>
    public void Init(Vector3 point, LevelEndHexData block, float health, List<float> lanes, int layerIndex, bool countsForRecord, float reward, bool enableDiamond)
    {
        WorldPosition = point;
        Color = LayerColor(block.Color, layerIndex);
        float strongest = lanes.Count > 0 ? lanes.Max() : 1;
        for (int i = 0; i < block.hexOffsetsX.Count; i++)
        {
            var hexagon = Add(new Hexagon { Name = $"Hexagon_{i + 1}", LocalPosition = new Vector3(block.hexOffsetsX[i], 0, 0) });
            hexagon.Init(i < lanes.Count ? MathF.Round(health * lanes[i]) : health, reward, countsForRecord ? layerIndex : 0, Color, i, health * strongest);
            Hexagons.Add(hexagon);
            if (IsWeakest(i, lanes))
            {
                hexagon.ShowAsWeakest();
            }
        }

        if (enableDiamond && Hexagons.Count > 0)
        {
            HideDiamond(lanes);
        }
    }

    /// <summary>Tells each hexagon which one the crowd must break before it.</summary>
    public void StandBehind(LevelEndLayer other)
    {
        for (int i = 0; i < Math.Min(Hexagons.Count, other.Hexagons.Count); i++)
        {
            Hexagons[i].InFront = other.Hexagons[i];
        }
    }

    /// <summary>For a layer that an earlier run got past: weakens its hexagons.</summary>
    public void Crack(float remainingHealth)
    {
        foreach (var hexagon in Hexagons)
        {
            hexagon.Crack(remainingHealth);
        }
    }

    /// <summary>Never in the weakest lane, so that the others are worth their trouble.</summary>
    private void HideDiamond(List<float> lanes)
    {
        int index = Rng.Shared.NextInt(Hexagons.Count);
        Hexagons[IsWeakest(index, lanes) ? (index + 1) % Hexagons.Count : index].EnableDiamond();
    }

    /// <summary>False if all lanes are equally strong.</summary>
    private static bool IsWeakest(int index, List<float> lanes) => index < lanes.Count && lanes[index] == lanes.Min() && lanes[index] < lanes.Max();

    /// <summary>Cycles through a palette, so that progress through the layers is visible.</summary>
    private static Color LayerColor(Color first, int layerIndex)
    {
        Color[] colors =
            [Color.FromHex("#F0545C"), Color.FromHex("#FF9F3A"), Color.FromHex("#FFD94A"), Color.FromHex("#5CD06A"), Color.FromHex("#4CB4F5"), Color.FromHex("#A070F0")];
        return Color.Lerp(colors[(layerIndex - 1) % colors.Length], first, 0.15f);
    }
}
