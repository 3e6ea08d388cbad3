using Engine;
using Game.Data;
using Game.Levels.Screens;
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
        var worn = HeroShortcuts.SavedItemsV2.GetEquipped(copy.Item.ItemSlotType);
        Active = worn is { IsMaxQuality: false } item && item.Item == copy.Item && item.Quality >= copy.Quality;
        if (Active)
        {
            Show(worn!.Value, copy.Quality);
        }
    }

    private void Show(ItemQualityPair worn, RarityQuality copyQuality)
    {
        var next = worn.GetMerged();
        float progress = HeroShortcuts.ItemsV2.GetProgressToNextQuality(worn);
        float share = MathF.Pow(HeroShortcuts.Catalogue.CountToMergeItems, copyQuality - next.Quality);
        int percentage = (int)(100 * MathF.Min(1, progress)); // not rounded up, because 100 promises a merge
        Text = $"{percentage}% of {next.Rarity.Name}   {PowerGain.DescribeRise(HeroShortcuts.GetPowerGain(next))}".TrimEnd();
        _filling.Kill();
        _filling = Tween.To(this, _ => progress - share, static (bar, value) => bar.Progress = value, progress, FillSeconds).Ease(Ease.InOutSine).Delay(HeroChestOpeningPanel.Seconds);
    }
}
