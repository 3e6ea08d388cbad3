using Game.Core;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// What the road has made of the power that the home screen showed: in an era's first run, after a loss, and if it was more than in the last
/// run. A run that is praised isn't scolded for a loss.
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
        Size = new(940, 52);
        Color = Kit.PaleBlue;
    }

    public void Init()
    {
        var run = GameManager.Instance.PlayerManager?.Statistics;
        float growth = run?.RoadGrowth ?? 0;
        var wall = HexagonLevelEndController.Current;
        float last = wall?.LastRoadGrowth ?? 0;
        bool isLoss = growth < MinRise;
        bool isBetter = last > 0 && growth > (1 + MinChange) * last;

        bool isPraised = wall?.Progress is { IsRecord: true } or { IsRichest: true };

        // The more an era's upgrades have brought, the less its roads can add. That would look like a worse run.
        bool isTelling = isLoss ? !isPraised : last == 0 || isBetter;
        Active = growth > 0 && isTelling && wall is not { IsTutorial: true }; // before the tutorial, the home screen shows no power
        if (Active)
        {
            string comparison = last > 0 ? $", last run {Format(last)}" : "";
            Text = isLoss
                ? DescribeLoss(Format(growth).Color(BrokenLayersView.ShortColor), run!.Recruits) + comparison
                : $"You raised your POWER {Format(growth).Color(isBetter ? BrokenLayersView.FurtherColor : Kit.Gold)} on the road{comparison}";
        }
    }

    /// <summary>The power on the home screen counts on warriors from time machines. Without them, much of it is missing even if nobody falls.</summary>
    private static string DescribeLoss(string share, int? recruits) =>
        LevelManager.Instance.CurrentLevel?.TimeMachineManager is { } machines && recruits < CrowdPower.CountExpectedRecruits(machines)
            ? $"Too few joined: only {share} of your POWER"
            : $"Only {share} of your POWER at the finish";

    private static string Format(float growth) => growth switch
    {
        < MinRise => $"{MathF.Floor(100 * growth)}%",
        < 9.95f => $"x{growth:0.#}",
        _ => $"x{growth:0}",
    };
}
