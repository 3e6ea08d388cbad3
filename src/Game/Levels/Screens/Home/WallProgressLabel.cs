using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Says below the era's name how far its best run got on the way to the next era. Hidden in eras without a wall.</summary>
[UIScreen(ScreenLayer.Home, State.Menu)]
public sealed class WallProgressLabel : StateUIElement
{
    private const float Gap = 8;

    private readonly Kit.ProgressBar _bar = new(UIColor.Green, size: 32) { Anchor = Anchor.Fill };

    public WallProgressLabel()
    {
        Anchor = Anchor.Top;
        Position = new(0, -EraLabel.Top - EraLabel.Height - Gap);
        Size = new(448, 52);
        HitTest = HitTestMode.None;
        Children = [_bar];
    }

    public override void Init()
    {
        Active = !LevelData.Current.IsTutorialLevel() && HexagonLevelEndController.Current is { Layers.Count: > 0 };
        if (Active)
        {
            var wall = HexagonLevelEndController.Current!;
            string goal = HexagonLevelEndController.NextEra.EraName;
            _bar.Progress = (float)(wall.BestLayers ?? 0) / wall.Layers.Count;
            if (wall.BestLayers is { } best)
            {
                _bar.TextLabel.Write($"Best {best} of {wall.Layers.Count} to {goal}");
            }
            else
            {
                _bar.TextLabel.Write($"{wall.Layers.Count} layers to {goal}");
            }
        }
    }

    public override void Exit() => Active = false;
}
