using Game.Core;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>What the player's hands did, whatever the upgrades brought: who reached the finish line, and who fell on the way.</summary>
public sealed class ArrivalsLabel : Kit.Text
{
    public ArrivalsLabel()
        : base(size: 40)
    {
        Size = new(940, 52);
        Color = Kit.PaleBlue;
    }

    public void Init()
    {
        Active = GameManager.Instance.PlayerManager is { Statistics.Arrived: > 0 };
        if (!Active)
        {
            return;
        }

        var player = GameManager.Instance.PlayerManager!;
        var run = player.Statistics;
        string fallen = run.FallenOnRoad == 0
            ? "nobody lost on the way".Color(BrokenLayersView.FurtherColor)
            : $"{run.FallenOnRoad} lost on the way".Color(RunFloatingTexts.Loss.Color);
        Text = $"{"warriors".SpriteName()} {run.Arrived.ToString().Color(Kit.Gold)} arrived<space=1em>{fallen}";
    }
}
