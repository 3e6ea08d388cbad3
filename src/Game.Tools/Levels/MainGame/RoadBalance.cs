using Game.Levels;

namespace Game.Tools;

/// <summary>
/// Makes an era's roads equally strong, so that how far a run gets depends on the player and the upgrades, not on the road that comes next.
/// It plays each road with the armies that usually reach it, and changes numbers until the results agree.
/// </summary>
/// <param name="files">The texts of the level files, in the order in which they are played.</param>
/// <param name="runs">Runs of this era.</param>
internal sealed class RoadBalance(IReadOnlyList<string> files, IReadOnlyList<SavedRun> runs)
{
    private const int Passes = 4;
    private const int UsualRoads = 8; // of an era, whose average stays as it is
    private const float Reach = 2; // the runs before and after a road's own count half
    private const float Tolerance = 0.06f;
    private const float LeastGates = 0.5f, MostGates = 1.7f;
    private const float GateEffect = 0.8f; // of doubled numbers, in doublings of strength
    private const float MaxMiddleShare = 0.4f; // of a good player's strength, for a crowd that stays in the middle
    private const float LeastCoins = 0.6f, MostCoins = 1.7f; // as a share of what a stack held before

    private readonly int _lastRun = runs.Max(static run => run.Level);

    /// <summary>The logarithms of the strengths that each run's army gets from each road.</summary>
    private readonly float[][] _strengths = new float[files.Count][];

    /// <summary>What each army would get from an average road.</summary>
    private readonly float[] _usual = new float[runs.Count];

    /// <param name="report">Receives what each pass has found.</param>
    public List<LevelSpawnData> Find(Action<string> report)
    {
        RoadTweak[] tweaks = [.. files.Select(static _ => new RoadTweak())];
        var best = tweaks.Select(static tweak => (Tweak: tweak, Fault: float.MaxValue)).ToArray();
        int[] open = [.. Enumerable.Range(0, files.Count)];
        for (int pass = 1; pass <= Passes && open.Length > 0; pass++)
        {
            Play(open, tweaks);
            if (pass == 1)
            {
                FindUsual();
            }

            foreach (int road in open)
            {
                float surplus = GetSurplus(road);
                report($"pass {pass}, road {road + 1}: strength {MathF.Exp(surplus):0.00} with {tweaks[road]}");
                best[road] = MathF.Abs(surplus) < best[road].Fault ? (tweaks[road], MathF.Abs(surplus)) : best[road];
                tweaks[road] = Correct(tweaks[road], surplus, files[road]);
            }

            open = [.. open.Where(road => best[road].Fault > Tolerance)];
        }

        List<LevelSpawnData> balanced = [.. best.Select((found, road) => found.Tweak.Apply(files[road]))];
        EvenCoins(balanced);
        return balanced;
    }

    /// <summary>Where enemies carry many coins, fewer lie on the road.</summary>
    internal static void EvenCoins(List<LevelSpawnData> roads)
    {
        float average = roads.Average(static road => GetLyingCoins(road) + GetCarriedCoins(road));
        foreach (var road in roads)
        {
            float factor = Math.Clamp((average - GetCarriedCoins(road)) / GetLyingCoins(road), LeastCoins, MostCoins);
            foreach (var stack in road.SpawnDatas.OfType<CoinStackSpawnData>())
            {
                stack.Amount = (int)MathF.Round(factor * stack.Amount);
            }
        }
    }

    private static float GetLyingCoins(LevelSpawnData road) => road.SpawnDatas.OfType<CoinStackSpawnData>().Sum(static stack => (float)stack.Amount);

    private static float GetCarriedCoins(LevelSpawnData road) =>
        GameContent.Current.Balance.EnemyCoins * road.SpawnDatas.OfType<EnemySpawnData>().Sum(static enemy => (float)enemy.CashValue);

    private void Play(int[] roads, RoadTweak[] tweaks)
    {
        var playing = roads.Select(road => HostThread.Start(() => Play(road, tweaks[road].Apply(files[road])))).ToList();
        foreach (var (road, strengths) in roads.Zip(playing))
        {
            _strengths[road] = strengths.Result;
        }
    }

    private float[] Play(int road, LevelSpawnData data) =>
        [.. runs.Select(run => GetWeight(road, run) > 0 ? MathF.Log(new RoadTrial((1, 1, run.Level), data, run.Game).GetStrength()) : 0)];

    /// <summary>How much a run says about a road. Those behind the era's last run are played with its army.</summary>
    private float GetWeight(int road, SavedRun run) => MathF.Max(0, 1 - MathF.Abs(Math.Min(road + 1, _lastRun) - run.Level) / Reach);

    /// <summary>No run plays all roads, so what is due to the army and what to the road is found in turns.</summary>
    private void FindUsual()
    {
        var surpluses = new float[files.Count];
        for (int i = 0; i < 100; i++)
        {
            for (int run = 0; run < runs.Count; run++)
            {
                _usual[run] = GetAverage(files.Count, road => (GetWeight(road, runs[run]), _strengths[road][run] - surpluses[road]));
            }

            for (int road = 0; road < files.Count; road++)
            {
                surpluses[road] = GetSurplus(road);
            }

            float average = GetAverage(Math.Min(UsualRoads, files.Count), road => (1, surpluses[road]));
            surpluses = [.. surpluses.Select(surplus => surplus - average)];
        }
    }

    /// <summary>By how much the road is stronger than the average one.</summary>
    private float GetSurplus(int road) => GetAverage(runs.Count, run => (GetWeight(road, runs[run]), _strengths[road][run] - _usual[run]));

    private static float GetAverage(int count, Func<int, (float Weight, float Value)> get)
    {
        var (weights, sum) = (0f, 0f);
        for (int i = 0; i < count; i++)
        {
            var (weight, value) = get(i);
            weights += weight;
            sum += weight * value;
        }

        return sum / weights;
    }

    /// <summary>Veterans help where gates alone would need odd numbers.</summary>
    private static RoadTweak Correct(RoadTweak tweak, float surplus, string file)
    {
        float gates = tweak.Gates * MathF.Exp(-surplus / GateEffect);
        var next = new RoadTweak(
            Math.Clamp(gates, LeastGates, MostGates),
            tweak.Veterans + (gates > MostGates ? 1 : gates < LeastGates ? -1 : 0));
        while (!IsFair(next.Apply(file), original: new RoadTweak().Apply(file)))
        {
            next = next with { Gates = (1 + next.Gates) / 2 };
        }

        return next;
    }

    /// <summary>False if other gates would lead the crowd along one side, or reward one that keeps to the middle.</summary>
    private static bool IsFair(LevelSpawnData road, LevelSpawnData original) =>
        new RoadSides(road).LongestStreak <= Math.Max(RoadSides.MaxStreak, new RoadSides(original).LongestStreak)
        && new RoadWorth(road).GetStraightShare(0) <= MathF.Max(MaxMiddleShare, new RoadWorth(original).GetStraightShare(0));
}
