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
            int best = wall.BestLayers ?? 0;
            _bar.Progress = (float)best / wall.Layers.Count;
            _bar.TextLabel.Write($"{best} of {wall.Layers.Count} layers to {HexagonLevelEndController.NextEra.EraName}");
        }
    }

    public override void Exit() => Active = false;
}
