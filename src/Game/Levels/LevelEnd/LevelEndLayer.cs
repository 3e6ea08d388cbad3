using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>One row of hexagons across the road.</summary>
public sealed class LevelEndLayer : SceneObject
{
    /// <summary>No interface, because <see cref="WallLanes"/> goes through it in every step, and enumerating one would allocate.</summary>
    public List<Hexagon> Hexagons { get; } = [];

    public Hexagon MostBroken
    {
        get
        {
            var mostBroken = Hexagons[0];
            foreach (var hexagon in Hexagons)
            {
                if (hexagon.BrokenShare > mostBroken.BrokenShare)
                {
                    mostBroken = hexagon;
                }
            }

            return mostBroken;
        }
    }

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
    /// <param name="lanes">By hexagon; those beyond the list are plain.</param>
    public void Init(LevelEndHexData group, float health, List<WallLane> lanes, int layerIndex, float reward, bool holdsDiamonds)
    {
        float strongest = lanes.Count > 0 ? lanes.Max(static lane => lane.Health) : 1;
        for (int i = 0; i < group.hexOffsetsX.Count; i++)
        {
            var hexagon = Add(new Hexagon { Name = $"Hexagon_{i + 1}", LocalPosition = new Vector3(group.hexOffsetsX[i], 0, 0) });
            var lane = i < lanes.Count ? lanes[i] : WallLane.Plain;
            var color = GetColor(lane, group.Color, layerIndex);
            hexagon.Init(MathF.Round(health * lane.Health), color, i, health * strongest);
            hexagon.Prize.Fill(lane, reward * lane.Coins, holdsDiamonds);
            Hexagons.Add(hexagon);
            if (IsWeakest(i, lanes))
            {
                hexagon.ShowAsWeakest();
            }
        }
    }

    /// <summary>Tells each hexagon which one stands in front of it.</summary>
    /// <inheritdoc cref="Hexagon.StandBehind"/>
    public void StandBehind(LevelEndLayer other, bool isSameStage)
    {
        for (int i = 0; i < Math.Min(Hexagons.Count, other.Hexagons.Count); i++)
        {
            Hexagons[i].StandBehind(other.Hexagons[i], isSameStage);
        }
    }

    /// <summary>For a layer that an earlier run broke or fell at: weakens its hexagons.</summary>
    public void Crack(float remainingHealth)
    {
        foreach (var hexagon in Hexagons)
        {
            hexagon.Crack(remainingHealth);
        }
    }

    /// <summary>The block of the lane that a crowd at this place across the road is in.</summary>
    public Hexagon? FindNearest(float x)
    {
        Hexagon? nearest = null;
        foreach (var block in Hexagons)
        {
            if (nearest == null || MathF.Abs(block.WorldPosition.X - x) < MathF.Abs(nearest.WorldPosition.X - x))
            {
                nearest = block;
            }
        }

        return nearest;
    }

    /// <summary>False if all lanes are equally strong.</summary>
    private static bool IsWeakest(int index, List<WallLane> lanes) =>
        index < lanes.Count && lanes[index].Health == lanes.Min(static lane => lane.Health) && lanes[index].Health < lanes.Max(static lane => lane.Health);

    /// <summary>Every other layer is lighter, so that progress through them is visible.</summary>
    private static Color GetColor(WallLane lane, Color era, int layerIndex)
    {
        var color = Color.FromHex(lane.Diamonds > 0 ? "#3F8CFF" : lane.IsGolden ? "#FFB21E" : "#4FC24A");
        return Color.Lerp(Color.Lerp(color, era, 0.15f), Color.White, layerIndex % 2 * 0.25f);
    }
}
