using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Levels.Screens;
using Game.Player;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Hero;

public sealed class MergeScreenTests
{
    private static HeroItemV2 Item => HeroItemConfig.Current.HeroItemsV2[0];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMergeIsSavedAndItsAnimationIsSkippedByTheFirstTap(bool usesMergeAll)
    {
        using var game = TestGame.Start(era: 3);
        var dialog = Open(game, copies: 4);
        HeroManager.Instance.ItemV2Controller.ToggleEquipped(new(Item, RarityQuality.Common));
        float power = CrowdPower.Calculate();
        game.Tap(usesMergeAll ? dialog.MergeAllButton : dialog.RevealGroup(0)!);
        game.Wait(0.5f);
        var animation = UIManager.Instance.GetDialog<MergeItemAnimationDialog>();
        Assert.Equal((false, true), (dialog.IsEnabled, animation.IsAnimationPlaying));

        game.Tap(animation.ExitButton!);
        game.Wait(0.3f);
        Assert.Equal((true, false), (animation.IsEnabled, animation.IsAnimationPlaying));
        string gain = PowerGain.Describe(PowerGain.Since(power));
        Assert.Contains(GetTexts(animation), text => text.EndsWith(gain, StringComparison.Ordinal));
        game.Tap(animation.ExitButton!);
        Assert.False(animation.IsEnabled);

        game.RestartAfterKill();
        Assert.Equal(RarityQuality.Uncommon, HeroManager.Instance.ItemV2SaveController.GetHighestUnlockedRarityQuality(Item.ItemKey));
    }

    [Fact]
    public void AMergeThatOnlyMakesAnotherCopyOfTheWornItemTellsWhatItIsFor()
    {
        using var game = TestGame.Start(era: 3);
        HeroSaves.Collect(Item, RarityQuality.Uncommon, 1);
        HeroManager.Instance.ItemV2Controller.ToggleEquipped(new(Item, RarityQuality.Uncommon));
        game.Tap(Open(game, copies: 3).RevealGroup(0)!);
        game.Wait(0.5f);
        var animation = UIManager.Instance.GetDialog<MergeItemAnimationDialog>();
        game.Tap(animation.ExitButton!);
        Assert.Contains(GetTexts(animation), static text => text.StartsWith("66% of Rare", StringComparison.Ordinal));
    }

    [Fact]
    public void ASpareCopyOfTheBestQualitySaysWhatItAdds()
    {
        using var game = TestGame.Start(era: 3);
        HeroSaves.Collect(Item, RarityQuality.Mythic, 1);
        HeroManager.Instance.ItemV2Controller.ToggleEquipped(new(Item, RarityQuality.Mythic));
        var dialog = Open(game, copies: 3, RarityQuality.Legendary);
        float power = CrowdPower.Calculate();
        game.Tap(dialog.RevealGroup(0)!);
        game.Wait(5);
        string gain = PowerGain.Describe(PowerGain.Since(power));
        Assert.Contains(GetTexts(UIManager.Instance.GetDialog<MergeItemAnimationDialog>()), text => text.EndsWith(gain, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheResultOfAMergeCanBeWornAtOnce(bool isOneOfMany)
    {
        using var game = TestGame.Start(era: 3);
        HeroSaves.Collect(HeroItemConfig.Current.HeroItemsV2[1], RarityQuality.Common, isOneOfMany ? 3 : 0);
        game.Tap(Open(game, copies: 3).MergeAllButton);
        var button = isOneOfMany
            ? UIManager.Instance.GetDialog<MergeAllItemsAnimationDialog>().GearButtons.Equip
            : UIManager.Instance.GetDialog<MergeItemAnimationDialog>().EquipButton;
        game.WaitUntil(() => button.ActiveInScene);
        game.Wait(0.5f);
        game.Tap(button);
        Assert.Equal(new ItemQualityPair(Item, RarityQuality.Uncommon), HeroManager.Instance.ItemV2SaveController.GetEquipped(Item.ItemSlotType));
    }

    [Fact]
    public void TheMergeButtonSaysWhatItLacks()
    {
        using var game = TestGame.Start(era: 3);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        game.Wait(1.5f);
        game.Tap("Merge");
        Assert.Contains("Collect 3 equal items to merge!", game.VisibleTexts);
    }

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

    private static List<string> GetTexts(MergeItemAnimationDialog dialog)
    {
        var texts = new List<Kit.Text>();
        dialog.FindAllInTree(texts);
        return texts.ConvertAll(static text => text.Text);
    }

    private static HeroItemV2MergeDialog Open(TestGame game, int copies, RarityQuality quality = RarityQuality.Common)
    {
        HeroSaves.Collect(Item, quality, copies);
        var dialog = UIManager.Instance.GetDialog<HeroItemV2MergeDialog>();
        dialog.Init();
        game.Wait(1);
        return dialog;
    }
}
