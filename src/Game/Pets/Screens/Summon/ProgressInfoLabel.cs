/*
 * Turns a running total and a threshold lookup into progress within the current level. Show asks
 * for the thresholds of this level and the next, and if either is missing the bar is full and
 * reads MAX LEVEL.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The summon or build level and the progress to the next; a tap explains the chances.</summary>
public sealed class ProgressInfoLabel : Kit.Pressable
{
    private readonly Kit.Text _levelText = new(size: 38) { Anchor = Anchor.FillTop, Size = new(0, 56) };
    private readonly Kit.ProgressBar _bar = new(UIColor.Purple) { Anchor = Anchor.FillBottom, Size = new(0, 50) };

    public ProgressInfoLabel(Action onClicked)
    {
        Color = Color.Clear;
        Clicked += onClicked;
        Children = [_levelText, _bar];
    }

    public delegate bool TryGetThreshold(int level, out int threshold);

    /// <summary>
    /// With thresholds of 100 and 250, a progress of 160 fills 60 of 150, or 0.4.
    /// </summary>
    public void Show(string levelText, int level, float progress, TryGetThreshold tryGetThreshold)
    {
        _levelText.Text = $"{"Info".SpriteName()} {levelText}";
        (_bar.Progress, _bar.Text) = tryGetThreshold(level, out int low) && tryGetThreshold(level + 1, out int high)
            ? ((progress - low) / (high - low), BalanceFormatter.FormatFraction(progress - low, high - low))
            : (1, "MAX LEVEL");
    }
}
