/*
 * Shows a window of up to five levels of a hard era. The elements are created once and reused:
 * UpdateData decides from the current era whether the strip is active, and Show then sizes it and
 * assigns each element its level, status and place.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>The levels of a hard era on the way to its boss. Hidden in other eras.</summary>
[UIScreen(ScreenLayer.Home, State.Menu)]
public sealed class HardEraProgressLabel : StateUIElement, ILabel
{
    private const int ElementCount = 5;
    private const float Pitch = 132, Height = 128;

    private readonly Kit.Panel _track = new("bar");

    public HardEraProgressLabel()
    {
        Anchor = Anchor.Top;
        // Leaves a gap of 36 below the era card.
        Position = new(0, -EraLabel.Top - EraLabel.Height - 36);
        HitTest = HitTestMode.Block; // a tap on it must not start the run
        Children = [new Kit.Panel("panel_dark") { Anchor = Anchor.Fill }, _track];
        Elements = [.. Enumerable.Range(0, ElementCount).Select(_ => Add(new EraProgressElement()))];
    }

    public IReadOnlyList<EraProgressElement> Elements { get; }

    public override void Init() => UpdateData();

    public override void Exit() => Active = false;

    public void UpdateData()
    {
        var era = GameplayRuntimeConfig.CurrentEra;
        Active = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard;
        if (Active)
        {
            Show(era.LevelSettings.LevelCount, LevelData.Current.currentLevelIndex);
        }
    }

    /// <summary>The strip starts at the current level, until its end reaches the boss.</summary>
    public void Show(int levelCount, int currentIndex)
    {
        int shown = Math.Min(ElementCount, levelCount);
        // With 8 levels, index 2 shows levels 3 to 7. Index 6 is held back to first = 3 and shows
        // levels 4 to 8.
        int first = Math.Min(currentIndex, levelCount - shown);
        Size = new(shown * Pitch + 24, Height);
        _track.Size = new((shown - 1) * Pitch, 22);
        for (int i = 0; i < ElementCount; i++)
        {
            int index = first + i;
            // The boss test comes first, so the last level shows as the boss even when it is the
            // current one.
            Elements[i].Init(index + 1, index == levelCount - 1 ? EraProgressStatus.Boss
                : index < currentIndex ? EraProgressStatus.Completed
                : index == currentIndex ? EraProgressStatus.Current
                : EraProgressStatus.Next);
            // Must follow Init, which activates the element; it hides the spare ones when an era
            // has fewer than five levels.
            Elements[i].Active = i < shown;
            // Centres the strip: five elements sit at -264, -132, 0, 132 and 264. The float
            // division keeps even counts centred too.
            Elements[i].Position = new((i - (shown - 1) / 2f) * Pitch, 0);
        }
    }
}
