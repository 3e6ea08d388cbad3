using Game.Core;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// How much stronger the road has made the crowd, and through what. A run that is praised isn't scolded for a loss, and only a better run is
/// compared with the last one.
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

    public void Init()
    {
        var run = GameManager.Instance.PlayerManager?.Statistics;
        var wall = HexagonLevelEndController.Current;
        bool isPraised = wall?.Progress is { IsRecord: true } or { IsRichest: true };
        Active = wall is not { IsTutorial: true } // before the tutorial, the home screen shows no power
            && (run is { RoadGrowth: >= MinRise } || (run is { RoadGrowth: > 0 and < 1 } && !isPraised));
        if (Active)
        {
            string parts = DescribeParts(run!);
            Text = Describe(run!, wall?.LastRoadGrowth ?? 0) + parts;
            Size = new(940, parts.Length > 0 ? 104 : 52);
        }
    }

    private static string Describe(RunStatistics run, float last)
    {
        float growth = run.RoadGrowth;
        if (growth < 1)
        {
            return $"Only {$"{MathF.Floor(100 * growth)}%".Color(BrokenLayersView.ShortColor)} of your POWER reached the finish";
        }

        bool isBetter = last > 0 && growth > (1 + MinChange) * last;
        string comparison = isBetter ? $", last run {Format(last)}" : " on the road";
        return $"You raised your POWER {Format(growth).Color(isBetter ? BrokenLayersView.FurtherColor : Kit.Gold)} to {BalanceFormatter.Format(run.Power, 1)}{comparison}";
    }

    /// <summary>The factors whose product is the growth, if there are several. The first compares the time machines' warriors with the usual number.</summary>
    private static string DescribeParts(RunStatistics run)
    {
        float recruits = run.RoadGrowth / (run.FireRateGrowth * run.RangeGrowth * run.ShotGrowth * run.BlessingGrowth);
        (string Icon, float Growth)[] parts =
            [("stat_time_machine", recruits), ("upgrade_fire_rate", run.FireRateGrowth), ("upgrade_range", run.RangeGrowth), ("stat_double_shot", run.ShotGrowth), ("blessing", run.BlessingGrowth)];
        var texts = parts.Where(static part => MathF.Abs(part.Growth - 1) >= MinRise - 1).Select(static part => $"{part.Icon.SpriteName()} {Format(part.Growth)}").ToList();
        return texts.Count > 1 ? "\n" + string.Join("<space=1em>", texts) : "";
    }

    private static string Format(float growth) =>
        growth < 0.95f ? $"{100 * growth:0}% of usual".Color(BrokenLayersView.ShortColor) : growth < 9.95f ? $"x{growth:0.#}" : $"x{growth:0}";
}
