using Game.Core;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// What the upgrades bought since the last run and then the road have made of the crowd's power, and through what. A run that is praised isn't
/// scolded for a loss, and only a better road is compared with the last one.
/// </summary>
public sealed class RoadGrowthLabel : Kit.Text
{
    /// <summary>A smaller difference isn't worth a word.</summary>
    private const float MinChange = 0.1f;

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
        Active = false;
        if (run == null || wall is { IsTutorial: true }) // before the tutorial, the home screen shows no power
        {
            return;
        }

        var causes = new List<string>();
        if (wall is { PowerGrowth: >= 1 + MinChange })
        {
            causes.Add($"new upgrades {Format(wall.PowerGrowth).Color(BrokenLayersView.FurtherColor)}");
        }

        var (power, parts) = (run.InitialPower, "");
        if (run.RoadGrowth >= MinRise || (run.RoadGrowth is > 0 and < 1 && !isPraised))
        {
            causes.Add(DescribeRoad(run.RoadGrowth, wall?.LastRoadGrowth ?? 0));
            (power, parts) = (run.Power, DescribeParts(run));
        }

        if (causes.Count > 0)
        {
            Active = true;
            Text = $"POWER {BalanceFormatter.Format(power, 1)}: {string.Join(", ", causes)}{parts}";
            Size = new(940, parts.Length > 0 ? 104 : 52);
        }
    }

    private static string DescribeRoad(float growth, float last)
    {
        if (growth < 1)
        {
            return $"only {$"{MathF.Floor(100 * growth)}%".Color(BrokenLayersView.ShortColor)} reached the finish";
        }

        bool isBetter = last > 0 && growth > (1 + MinChange) * last;
        return $"road {Format(growth).Color(isBetter ? BrokenLayersView.FurtherColor : Kit.Gold)}" + (isBetter ? $" (last run {Format(last)})" : "");
    }

    /// <summary>
    /// What the road has improved. The power on the home screen counts the warriors who usually join, so the crowd is compared with them; the
    /// panel names losses and missed time machines elsewhere.
    /// </summary>
    private static string DescribeParts(RunStatistics run)
    {
        (string Icon, float Growth)[] parts =
            [("upgrade_fire_rate", run.FireRateGrowth), ("upgrade_range", run.RangeGrowth), ("stat_double_shot", run.ShotGrowth), ("blessing", run.BlessingGrowth)];
        float recruits = parts.Aggregate(run.RoadGrowth, static (growth, part) => growth / part.Growth);
        var texts = parts.Where(static part => part.Growth >= MinRise).Select(static part => $"{part.Icon.SpriteName()} {Format(part.Growth)}").ToList();
        if (texts.Count == 0)
        {
            return "";
        }

        if (recruits >= MinRise)
        {
            texts.Insert(0, $"Stronger crowd {Format(recruits).Color(BrokenLayersView.FurtherColor)}");
        }

        return "\n" + string.Join("<space=1em>", texts);
    }

    private static string Format(float growth) => growth switch
    {
        < 0.095f => $"x{growth:0.##}", // "x0" would say that nobody came
        < 9.95f => $"x{growth:0.#}",
        _ => $"x{growth:0}",
    };
}
