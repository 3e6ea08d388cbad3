using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Merges everything that new items have completed, on the screen that presents them.</summary>
public sealed class MergeAllButton : Kit.Button
{
    private DialogBase? _presentation;

    public MergeAllButton()
        : base(UIColor.Purple, "MERGE", 60)
    {
        Active = false;
        Add(new Kit.Shine());
        Clicked += Merge;
    }

    /// <summary>Appears if anything can be merged.</summary>
    public void Offer(DialogBase closes)
    {
        _presentation = closes;
        Active = HeroShortcuts.ItemsV2.IsAnyItemMergeable();
        if (Active)
        {
            RefreshGain();
            this.ScaleTo(1, 0.4f).From(Vector3.Zero).Ease(Ease.OutBack);
        }
    }

    /// <summary>Call after the hero has put on something else.</summary>
    public void RefreshGain() => Caption = PowerGain.DescribeRise(GetGain());

    /// <summary>What the equipped items among the results add to the power.</summary>
    private static float GetGain()
    {
        float power = 1;
        foreach (var slot in HeroShortcuts.SlotTypes)
        {
            if (HeroShortcuts.SavedItemsV2.GetEquipped(slot) is { IsMaxQuality: false } worn && HeroShortcuts.ItemsV2.GetProgressToNextQuality(worn) >= 1)
            {
                power *= 1 + HeroShortcuts.GetPowerGain(worn.GetMerged());
            }
        }

        return power - 1;
    }

    private void Merge()
    {
        _presentation!.Exit();
        HeroShortcuts.MergeAll();
    }
}
