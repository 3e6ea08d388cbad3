using Engine;

namespace Game.Tools;

/// <summary>
/// Orders an era's roads so that each run can get further than the one before: no weak road follows a strong one, and neighbours stay
/// different. The first road stays where it is, and the others near the levels that they were made for.
/// </summary>
/// <param name="strengths">What each road makes of the same army.</param>
internal sealed class RoadOrder(IReadOnlyList<float> strengths, IReadOnlyList<RoadLikeness> likeness)
{
    private const float UpgradeGain = 1.25f; // between two runs, which makes up for a weaker road
    private const float MaxLikeness = 0.33f;
    private const int FreeMoves = 3; // in levels
    private const float SetbackCost = 50, LikenessCost = 12, MoveCost = 0.15f;
    private const int Attempts = 60, Shuffles = 6;

    /// <returns>The roads' indices.</returns>
    public int[] Find()
    {
        var rng = new Rng(strengths.Count);
        int[] best = Improve([.. Enumerable.Range(0, strengths.Count)]);
        for (int i = 0; i < Attempts && strengths.Count > 2; i++)
        {
            int[] order = [.. best];
            for (int swap = 0; swap < Shuffles; swap++)
            {
                Swap(order, 1 + rng.NextInt(order.Length - 1), 1 + rng.NextInt(order.Length - 1));
            }

            order = Improve(order);
            best = GetCost(order) < GetCost(best) ? order : best;
        }

        return best;
    }

    /// <summary>Swaps two roads as long as that helps.</summary>
    private int[] Improve(int[] order)
    {
        float cost = GetCost(order);
        for (bool hasImproved = true; hasImproved;)
        {
            hasImproved = false;
            for (int a = 1; a < order.Length; a++)
            {
                for (int b = a + 1; b < order.Length; b++)
                {
                    Swap(order, a, b);
                    float changed = GetCost(order);
                    if (changed < cost)
                    {
                        (cost, hasImproved) = (changed, true);
                    }
                    else
                    {
                        Swap(order, a, b);
                    }
                }
            }
        }

        return order;
    }

    private float GetCost(int[] order)
    {
        float cost = 0, strongest = strengths[order[0]];
        for (int i = 1; i < order.Length; i++)
        {
            float setback = MathF.Max(0, MathF.Log(strongest / (UpgradeGain * strengths[order[i]])));
            cost += SetbackCost * setback * setback
                + LikenessCost * MathF.Max(0, likeness[order[i]].To(likeness[order[i - 1]]) - MaxLikeness)
                + MoveCost * Math.Max(0, Math.Abs(order[i] - i) - FreeMoves);
            strongest = MathF.Max(strongest, strengths[order[i]]);
        }

        return cost;
    }

    private static void Swap(int[] order, int a, int b) => (order[a], order[b]) = (order[b], order[a]);
}
