using Game.Core;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// What the road has made of the power that the home screen showed. Compares it with the last run if it was better, or if it explains why
/// the crowd got no further.
/// </summary>
public sealed class RoadGrowthLabel : Kit.Text
{
    /// <summary>A smaller difference isn't worth a word.</summary>
    private const float MinChange = 0.1f;

    public RoadGrowthLabel()
        : base(size: 40)
    {
        Size = new(940, 52);
        Color = Kit.PaleBlue;
    }

    public void Init()
    {
        float growth = GameManager.Instance.PlayerManager?.Statistics.RoadGrowth ?? 0;
        Active = growth > 0;
        if (Active)
        {
            var wall = HexagonLevelEndController.Current;
            float last = wall?.LastRoadGrowth ?? 0;
            bool isBetter = last > 0 && growth > (1 + MinChange) * last;
            bool explainsWall = growth < (1 - MinChange) * last && wall!.Progress is var progress && progress.Reachable <= progress.MostReachableBefore;
            string comparison = isBetter || explainsWall ? $", last run {Format(last)}" : "";
            Text = growth < 1
                ? $"Only {$"{100 * growth:0}%".Color(BrokenLayersView.ShortColor)} of your POWER at the finish{comparison}"
                : $"You raised your POWER {Format(growth).Color(isBetter ? BrokenLayersView.FurtherColor : Kit.Gold)} on the road{comparison}";
        }
    }

    private static string Format(float growth) => growth < 9.95f ? $"x{growth:0.#}" : $"x{growth:0}";
}
