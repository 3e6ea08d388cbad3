using Game.Core;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// How much stronger the upgrades bought since the last run have made the crowd, and then the road, and through what. A run that is praised isn't
/// scolded for a loss, and only a better road is compared with the last one.
/// </summary>
public sealed class RoadGrowthLabel : Kit.Text
{
    /// <summary>A smaller difference isn't worth a word.</summary>
    private const float MinChange = 0.1f;

    private const float LineHeight = 52;

    /// <summary>"x1" would hide a smaller rise.</summary>
    private const float MinRise = 1.05f;

    public RoadGrowthLabel()
        : base(size: 40)
    {
        Color = Kit.PaleBlue;
    }

    /// <param name="isVictory">True if the run has completed its era.</param>
    public void Init(bool isVictory = false)
    {
        var run = GameManager.Instance.PlayerManager?.Statistics;
        var wall = HexagonLevelEndController.Current;
        bool isPraised = isVictory || wall?.Progress is { IsRecord: true } or { IsRichest: true };
        var lines = new List<string>();
        if (run is { RoadGrowth: > 0 } && wall is not { IsTutorial: true }) // before the tutorial, the home screen shows no power
        {
            float upgrades = wall?.PowerGain ?? 1;
            if (upgrades >= 1 + MinChange)
            {
                lines.Add($"Your upgrades raised your POWER {Format(upgrades).Color(BrokenLayersView.FurtherColor)} to {BalanceFormatter.Format(run.InitialPower, 1)}");
            }

            if (run.RoadGrowth >= MinRise || (run.RoadGrowth < 1 && !isPraised))
            {
                lines.Add(DescribeRoad(run, wall?.LastRoadGrowth ?? 0, isFirst: lines.Count == 0));
                lines.AddRange(DescribeParts(run, isPraised));
            }
        }

        Active = lines.Count > 0;
        Text = string.Join("\n", lines);
        Size = new(940, LineHeight * lines.Count);
    }

    private static string DescribeRoad(RunStatistics run, float last, bool isFirst)
    {
        float growth = run.RoadGrowth;
        if (growth < 1)
        {
            return $"Only {$"{MathF.Floor(100 * growth)}%".Color(BrokenLayersView.ShortColor)} of {(isFirst ? "your POWER" : "it")} reached the finish";
        }

        bool isBetter = last > 0 && growth > (1 + MinChange) * last;
        string change = $"{Format(growth).Color(isBetter ? BrokenLayersView.FurtherColor : Kit.Gold)} to {BalanceFormatter.Format(run.Power, 1)}";
        return (isFirst ? $"The road raised your POWER {change}" : $"The road raised it {change}") + (isBetter ? $", last run {Format(last)}" : "");
    }

    /// <summary>
    /// The factors of the growth, if there are several. The power on the home screen counts the warriors who usually join, so the first one
    /// compares those who did with them.
    /// </summary>
    private static IEnumerable<string> DescribeParts(RunStatistics run, bool isPraised)
    {
        (string Icon, float Growth)[] parts =
            [("upgrade_fire_rate", run.FireRateGrowth), ("upgrade_range", run.RangeGrowth), ("stat_double_shot", run.ShotGrowth), ("blessing", run.BlessingGrowth)];
        float recruits = parts.Aggregate(run.RoadGrowth, static (growth, part) => growth / part.Growth);
        var texts = parts.Where(static part => part.Growth >= MinRise).Select(static part => $"{part.Icon.SpriteName()} {Format(part.Growth)}").ToList();
        if (texts.Count == 0)
        {
            return [];
        }

        if (recruits >= MinRise)
        {
            texts.Insert(0, $"More people than usual {Format(recruits).Color(BrokenLayersView.FurtherColor)}");
        }
        else if (recruits < 1 / MinRise && !isPraised)
        {
            texts.Insert(0, $"Fewer people than usual {Format(recruits).Color(BrokenLayersView.ShortColor)}");
        }

        return [string.Join("<space=1em>", texts)];
    }

    private static string Format(float growth) => growth switch
    {
        < 0.095f => $"x{growth:0.##}", // "x0" would say that nobody came
        < 9.95f => $"x{growth:0.#}",
        _ => $"x{growth:0}",
    };
}
