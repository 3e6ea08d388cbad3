using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>How much nearer a new copy brings the equipped item to its next quality, and what that quality is worth.</summary>
public sealed class MergeProgressBar() : Kit.ProgressBar(UIColor.Green, size: 38)
{
    private const float FillSeconds = 0.6f;

    private Tween _filling;

    /// <summary>Hides for anything but a copy of an equipped item.</summary>
    public void Show(ItemQualityPair copy)
    {
        var worn = HeroShortcuts.GetGrowingItem(copy);
        Active = worn != null;
        if (worn is { } item)
        {
            Show(item, copy.Quality);
        }
    }

    private void Show(ItemQualityPair worn, RarityQuality copyQuality)
    {
        float progress = HeroShortcuts.ItemsV2.GetProgressToNextQuality(worn);
        float share = MathF.Pow(HeroShortcuts.Catalogue.CountToMergeItems, copyQuality - worn.Quality - 1);
        Text = HeroShortcuts.DescribeProgress(worn);
        _filling.Kill();
        _filling = Tween.To(this, _ => progress - share, static (bar, value) => bar.Progress = value, progress, FillSeconds).Ease(Ease.InOutSine).Delay(HeroChestOpeningPanel.Seconds);
    }
}
