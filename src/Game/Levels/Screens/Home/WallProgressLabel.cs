using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>
/// Says below the era's name how far its best run got on the way to the next era, and whether coins are worth saving for it. Hidden in eras
/// without a wall.
/// </summary>
[UIScreen(ScreenLayer.Home, State.Menu)]
public sealed class WallProgressLabel : StateUIElement
{
    private const float Gap = 8, WarningHeight = 48;

    private readonly Kit.ProgressBar _bar = new(UIColor.Green, size: 32) { Anchor = Anchor.Fill };
    private readonly Hint _coinHint = new("hints_portal", "Your coins come along", 4);
    private readonly Kit.Panel _warning = new("shade") { Anchor = Anchor.Bottom, Position = new(0, -Gap - WarningHeight), Size = new(620, WarningHeight) };
    private readonly Kit.Text _warningText = new(size: 32) { Anchor = Anchor.Fill, Size = new(-24, 0) };

    public WallProgressLabel()
    {
        Anchor = Anchor.Top;
        Position = new(0, -EraLabel.Top - EraLabel.Height - Gap);
        Size = new(448, 52);
        HitTest = HitTestMode.None;
        Children = [_bar, _warning];
        _warning.Add(_warningText);
    }

    public override void Init()
    {
        Active = !LevelData.Current.IsTutorialLevel() && HexagonLevelEndController.Current is { Layers.Count: > 0 };
        if (Active)
        {
            var wall = HexagonLevelEndController.Current!;
            var next = HexagonLevelEndController.NextEra;
            string goal = next.EraName;
            _bar.Progress = (float)(wall.BestLayers ?? 0) / wall.Layers.Count;
            _warningText.Text = DescribeCoins(next);
            _warning.Active = _warningText.Text != "";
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

    /// <summary>That they outlive their era is told before the era ends, and only until the player knows it.</summary>
    private string DescribeCoins(Era next)
    {
        _coinHint.Read();
        if (next.IdleCurrencyType == CurrencyType.Coin)
        {
            return _bar.Progress >= 0.5f && _coinHint.IsNew ? RecurringText.Of($"{next.EraName}: your coins come along, upgrades don't") : "";
        }

        return GameplayRuntimeConfig.Instance.CurrentTimeline.IsLastEra(next)
            ? RecurringText.Of($"Spend your coins: {next.EraName} only takes {next.IdleCurrencyType.InlineIcon()}")
            : RecurringText.Of($"{next.EraName}: coins don't help, upgrades cost {next.IdleCurrencyType.InlineIcon()}");
    }
}
