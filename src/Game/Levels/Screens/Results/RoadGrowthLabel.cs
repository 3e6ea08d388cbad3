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

    /// <param name="isVictory">True if the run has completed its era.</param>
    public void Init(bool isVictory = false)
    {
        var run = GameManager.Instance.PlayerManager?.Statistics;
        var wall = HexagonLevelEndController.Current;
        bool isPraised = isVictory || wall?.Progress is { IsRecord: true } or { IsRichest: true };
        Active = wall is not { IsTutorial: true } // before the tutorial, the home screen shows no power
            && (run is { RoadGrowth: >= MinRise } || (run is { RoadGrowth: > 0 and < 1 } && !isPraised));
        if (Active)
        {
            string parts = DescribeParts(run!, isPraised);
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

    /// <summary>
    /// The factors of the growth, if there are several. The power on the home screen counts the warriors who usually join, so the first one
    /// compares those who did with them.
    /// </summary>
    private static string DescribeParts(RunStatistics run, bool isPraised)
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
            texts.Insert(0, $"More people than usual {Format(recruits).Color(BrokenLayersView.FurtherColor)}");
        }
        else if (recruits < 1 / MinRise && !isPraised)
        {
            texts.Insert(0, $"Fewer people than usual {Format(recruits).Color(BrokenLayersView.ShortColor)}");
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
