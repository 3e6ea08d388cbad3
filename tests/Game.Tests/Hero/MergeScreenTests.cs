/*
 * Checks the merge dialog and the animations that follow it, always with copies of the first V2
 * item. Open fills the inventory and prepares the dialog; the tests then tap and look at both the
 * dialogs and the saved quality.
 */
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Hero;

public sealed class MergeScreenTests
{
    private static HeroItemV2 Item => HeroItemConfig.Current.HeroItemsV2[0];

    /// <summary>
    /// The same button has two uses: the first tap ends the animation and leaves the dialog open,
    /// the second closes it. The kill afterwards shows that the merge was already saved.
    /// </summary>
    [Fact]
    public void AMergeIsSavedAndItsAnimationIsSkippedByTheFirstTap()
    {
        using var game = TestGame.Start(era: 3);
        var dialog = Open(game, copies: 4);
        game.Tap(dialog.RevealGroup(0)!);
        game.Wait(0.5f);
        var animation = UIManager.Instance.GetDialog<MergeItemAnimationDialog>();
        Assert.Equal((false, true), (dialog.IsEnabled, animation.IsAnimationPlaying));

        game.Tap(animation.ExitButton!);
        game.Wait(0.3f);
        Assert.Equal((true, false), (animation.IsEnabled, animation.IsAnimationPlaying));

        game.Tap(animation.ExitButton!);
        Assert.False(animation.IsEnabled);

        game.RestartAfterKill();
        Assert.Equal(RarityQuality.Uncommon, HeroManager.Instance.ItemV2SaveController.GetHighestUnlockedRarityQuality(Item.ItemKey));
    }

    /// <summary>
    /// Three copies make one of the next quality, so 81 Common become 27 Uncommon, 9 Rare, 3 Epic
    /// and finally 1 Legendary.
    /// </summary>
    [Fact]
    public void MergeAllAlsoMergesItsOwnResults()
    {
        using var game = TestGame.Start(era: 3);
        game.Tap(Open(game, copies: 81).MergeAllButton);
        game.Wait(2);
        Assert.Equal(RarityQuality.Legendary, HeroManager.Instance.ItemV2SaveController.GetHighestUnlockedRarityQuality(Item.ItemKey));

        var results = UIManager.Instance.GetDialog<MergeAllItemsAnimationDialog>();
        game.Tap(results.ExitButton!);
        Assert.False(results.IsEnabled);
    }

    private static HeroItemV2MergeDialog Open(TestGame game, int copies)
    {
        // Collected before Init, so that the dialog is set up with the copies already owned.
        HeroSaves.Collect(Item, RarityQuality.Common, copies);
        var dialog = UIManager.Instance.GetDialog<HeroItemV2MergeDialog>();
        dialog.Init();
        game.Wait(1);
        return dialog;
    }
}
