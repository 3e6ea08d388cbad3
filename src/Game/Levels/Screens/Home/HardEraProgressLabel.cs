using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>The levels of a hard era on the way to its boss. Hidden in other eras.</summary>
[UIScreen(ScreenLayer.Home, State.Menu)]
public sealed class HardEraProgressLabel : StateUIElement, ILabel
{
    private const int ElementCount = 5;
    private const float Pitch = 132, HintHeight = 46;

    private readonly Kit.Panel _strip = new("panel_dark") { Anchor = Anchor.Bottom };
    private readonly Kit.Panel _track = new("bar") { Position = new(0, HintHeight / 2) };
    private readonly Kit.Text _priceHint = new(size: 34) { Anchor = Anchor.FillBottom, Size = new(-24, 44), Position = new(0, 10) };

    public HardEraProgressLabel()
    {
        Anchor = Anchor.Top;
        Position = new(0, -EraLabel.Top - EraLabel.Height - 8);
        Size = new(700, 214 + HintHeight);
        HitTest = HitTestMode.Block; // a tap on it must not start the run
        Children = [_strip, new Kit.Ribbon(UIColor.Red, "HARD ERA", 52) { Anchor = Anchor.Top, Size = new(520, 94) }];
        _strip.Add(_track);
        _strip.Add(_priceHint);
        Elements = [.. Enumerable.Range(0, ElementCount).Select(_ => _strip.Add(new EraProgressElement()))];
    }

    public IReadOnlyList<EraProgressElement> Elements { get; }

    public override void Init() => UpdateData();

    public override void Exit() => Active = false;

    public void UpdateData()
    {
        var era = GameplayRuntimeConfig.Instance.CurrentEra;
        Active = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard;
        if (Active)
        {
            _priceHint.Text = HardEraWelcomePanel.ExplainPrices(era);
            Show(era.LevelSettings.LevelCount, LevelData.Current.currentLevelIndex);
        }
    }

    /// <summary>The strip starts at the current level, until its end reaches the boss.</summary>
    public void Show(int levelCount, int currentIndex)
    {
        int shown = Math.Min(ElementCount, levelCount);
        int first = Math.Min(currentIndex, levelCount - shown);
        _strip.Size = new(shown * Pitch + 24, 128 + HintHeight);
        _track.Size = new((shown - 1) * Pitch, 22);
        for (int i = 0; i < ElementCount; i++)
        {
            int index = first + i;
            Elements[i].Init(index + 1, index == levelCount - 1 ? EraProgressStatus.Boss
                : index < currentIndex ? EraProgressStatus.Completed
                : index == currentIndex ? EraProgressStatus.Current
                : EraProgressStatus.Next);
            Elements[i].Active = i < shown;
            Elements[i].Position = new((i - (shown - 1) / 2f) * Pitch, HintHeight / 2);
        }
    }
}
