using System.Text.RegularExpressions;
using Engine;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Integration;
using Game.Levels.Screens;
using Game.Player;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Hero;

public sealed class ChestScreenTests
{
    private static HeroManager Heroes => HeroManager.Instance;

    private static HeroChestOpeningPanel Panel => UIManager.Instance.GetDialog<HeroChestOpeningPanel>();

    private static int Opened => Heroes.ChestController.GetTotalBoughtChestCount() + Heroes.ChestV2Controller.GetTotalBoughtChestCount();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AChestIsSavedAtOnceAndSkippedByTheFirstTap(bool useItemSets)
    {
        using var game = Start(useItemSets, keys: 2);

        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.Wait(0.5f);
        game.Tap(Panel.ExitButton!);
        Assert.Equal((true, false), (Panel.IsEnabled, Panel.IsAnimationPlaying));
        game.Wait(0.6f);
        Assert.Equal(useItemSets, Panel.OpenAgainButton.ActiveInScene);
        game.Tap(Panel.ExitButton!);
        Assert.False(Panel.IsEnabled);
        game.RestartAfterKill();

        Assert.Equal((1, 1f), (Opened, game.Balance(CurrencyType.CommonKey)));
    }

    [Fact]
    public void BetterGearSaysWhatItIsWorth()
    {
        using var game = Start(useItemSets: true, keys: 1);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.WaitUntil(static () => Panel.OpenAgainButton.IsAvailable);
        Assert.True(IsShown("   POWER "));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(60)]
    public void OneTapEquipsTheBestOfWhatChestsHeld(int chests)
    {
        using var game = Start(useItemSets: true, keys: chests);
        if (chests == 1)
        {
            game.Tap(game.Find<ChestContainer>().CommonChestButton);
        }
        else
        {
            ChestPurchase.PurchaseAllWithKeys(ChestData.Common);
        }

        var button = chests == 1 ? Panel.GearButtons.Equip : UIManager.Instance.GetDialog<HeroChestAllV2OpeningPanel>().GearButtons.Equip;
        game.WaitUntil(() => button.ActiveInScene);
        game.Wait(1);
        float power = CrowdPower.Calculate();
        game.Tap(button);
        game.Wait(1);
        Assert.True(CrowdPower.Calculate() > power);
        Assert.False(button.Active);
        Assert.Equal(HeroShortcuts.ItemsV2.IsAnyItemMergeable(), UIManager.Instance.Navigation.GetTab<HeroTab>()!.Panel.MenuButton.Dot.Active);
        game.RestartAfterKill();

        var worn = HeroShortcuts.SlotTypes.Count(static slot => Heroes.ItemV2SaveController.GetEquipped(slot) != null);
        Assert.Equal(chests == 1 ? 1 : 6, worn);
    }

    [Fact]
    public void AnotherCopyCountsTowardsTheNextMerge()
    {
        using var game = Start(useItemSets: true, keys: 2);
        HeroSaves.Wear("swift", RarityQuality.Mythic);
        var qualities = Enum.GetValues<RarityQuality>().Where(static quality => quality is >= RarityQuality.Common and <= RarityQuality.Epic);
        var pairs = qualities.SelectMany(static quality => Heroes.ItemConfig.HeroItemsV2.Select(item => new ItemQualityPair(item, quality))).ToList();
        foreach (string expected in new[] { "1 more to merge into", "Merge it into" })
        {
            pairs.ForEach(Heroes.ItemV2Controller.Collect);
            game.Tap(game.Find<ChestContainer>().CommonChestButton);
            game.WaitUntil(static () => Panel.OpenAgainButton.ActiveInScene);
            Assert.True(IsShown(expected));
            game.Wait(1);
            game.Tap(Panel.ExitButton!);
            game.Wait(1);
        }
    }

    [Fact]
    public void SparePiecesPromiseWhatTheyReallyAddToThePower()
    {
        using var game = Start(useItemSets: true, keys: 0);
        HeroSaves.Wear("swift", RarityQuality.Mythic);
        float power = CrowdPower.Calculate();
        List<ItemQualityPair> pieces = [.. HeroShortcuts.SlotTypes.Select(static slot => Heroes.ItemV2SaveController.GetEquipped(slot)).OfType<ItemQualityPair>()];
        pieces.ForEach(Heroes.ItemV2Controller.Collect);
        Assert.Equal($"From spare gear: {PowerGain.Describe(PowerGain.Since(power))}", HeroShortcuts.DescribeSpareGear(pieces));
    }

    [Fact]
    public void TheShopSaysWhatTheFirstChestsHoldAndThenTheOdds()
    {
        using var game = Start(useItemSets: true, keys: 0);
        game.Wait(0.1f);
        string promise = GetContents();
        Assert.Contains($"Next chest: {Open()}", promise);
        var later = Regex.Matches(promise, @"(\d+) (\w+)").Select(static match => (Count: int.Parse(match.Groups[1].Value), Quality: match.Groups[2].Value)).ToList();
        var found = Enumerable.Range(0, later.Sum(static rarity => rarity.Count)).Select(static _ => Open().ToString()).ToList();
        Assert.All(later, rarity => Assert.Equal(rarity.Count, found.Count(quality => quality == rarity.Quality)));
        game.Wait(0.1f);
        Assert.Contains("Legendary 30%", GetContents());

        static RarityQuality Open() => Heroes.ChestV2Controller.CollectItems(ChestData.Rare)[0].Quality;

        string GetContents()
        {
            List<ChestContentsText> texts = [];
            game.Find<ChestContainer>().FindAllInTree(texts);
            return Regex.Replace(texts[1].Text, "<[^>]*>", "");
        }
    }

    [Fact]
    public void OneTapMergesWhatAChestHasCompleted()
    {
        using var game = Start(useItemSets: true, keys: 1);
        HeroSaves.Wear("hunter", RarityQuality.Legendary);
        var worn = Heroes.ItemV2SaveController.GetEquipped(HeroItemSlotType.Ring)!.Value;
        HeroSaves.Collect(worn.Item, RarityQuality.Legendary, 2);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.WaitUntil(static () => Panel.GearButtons.Merge.ActiveInScene);
        game.Wait(1);
        game.Tap(Panel.GearButtons.Merge);
        Assert.Equal((false, true), (Panel.IsEnabled, UIManager.Instance.GetDialog<MergeItemAnimationDialog>().IsEnabled));
        game.RestartAfterKill();

        Assert.True(Heroes.ItemV2Controller.IsEquipped(worn with { Quality = RarityQuality.Mythic }));
    }

    [Fact]
    public void AMergePromisesNoPowerForAnItemThatTheHeroHasJustTakenOff()
    {
        using var game = Start(useItemSets: true, keys: 1);
        HeroSaves.Wear("hunter", RarityQuality.Common);
        var worn = Heroes.ItemV2SaveController.GetEquipped(HeroItemSlotType.Ring)!.Value;
        HeroSaves.Collect(worn.Item, RarityQuality.Common, 2);
        HeroSaves.Collect(worn.Item, RarityQuality.Legendary, 1);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.WaitUntil(static () => Panel.OpenAgainButton.ActiveInScene);
        var buttons = Panel.GearButtons;
        buttons.Offer([worn with { Quality = RarityQuality.Legendary }], Panel);
        game.Wait(1);
        Assert.NotEmpty(buttons.Merge.Caption);
        float place = buttons.Merge.WorldPosition.X;

        game.Tap(buttons.Equip);
        game.Wait(0.2f);

        Assert.Equal((true, "", place), (buttons.Merge.Active, buttons.Merge.Caption, buttons.Merge.WorldPosition.X));
    }

    [Fact]
    public void ButtonsOfTheOpeningBuyNothingWhileTheyMove()
    {
        using var game = Start(useItemSets: true, keys: 5);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.WaitUntil(static () => Panel.OpenAgainButton.IsAvailable);

        game.Tap(Panel.OpenAgainButton);
        Panel.OpenAgainButton.Click();
        Panel.OpenAllButton.Click();

        Assert.Equal((2, true), (Opened, Panel.IsAnimationPlaying));
    }

    [Fact]
    public void ALiftedChestButtonStaysWhenTheFreeChestChanges()
    {
        using var game = Start(useItemSets: true, keys: 1);
        var chests = game.Find<ChestContainer>();
        var place = chests.CommonChestButton.GetCanvasCenter();
        chests.CommonChestButton.LiftTo(UIManager.Instance.GetDialog<HeroChestOpeningPanel>());

        chests.FreeChestButton.UpdateView();

        Assert.Equal(place, chests.CommonChestButton.GetCanvasCenter());
    }

    [Fact]
    public void OpenAllOpensAllAndShowsTheItemsInOneScreenfulOfCells()
    {
        using var game = Start(useItemSets: true, keys: 1001);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.WaitUntil(static () => Panel.OpenAllButton.IsAvailable);

        game.Tap(Panel.OpenAllButton);
        game.Wait(0.5f);
        var results = UIManager.Instance.GetDialog<HeroChestAllV2OpeningPanel>();
        game.Tap(results.ExitButton!);

        Assert.Equal((1001, 0f), (Opened, game.Balance(CurrencyType.CommonKey)));
        Assert.Equal((false, true, false), (Panel.IsEnabled, results.IsEnabled, results.IsAnimationPlaying));
        List<CollectItemsAnimationView> cells = [];
        results.FindAllInTree(cells, includeInactive: true);
        Assert.InRange(cells.Count, 20, 40);
    }

    [Fact]
    public void AFreeChestComesBeforeTheNextForDiamonds()
    {
        using var game = Start(useItemSets: true, keys: 1, freeChests: 1);
        game.SetBalance(CurrencyType.Diamond, 1000);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.WaitUntil(static () => Panel.OpenAgainButton.IsAvailable);
        Assert.False(Panel.OpenAgainButton.ActiveInScene);
        game.Tap(Panel.FindInTree<CommonChestRwButton>()!);
        Assert.Equal((2, 1000f), (Opened, game.Balance(CurrencyType.Diamond)));
        game.WaitUntil(static () => Panel.OpenAgainButton.IsAvailable);
        Assert.True(Panel.OpenAgainButton.ActiveInScene);
    }

    [Fact]
    public void DiamondsAreSpentOnlyAfterAnAnswer()
    {
        using var game = Start(useItemSets: true, keys: 0);
        game.SetBalance(CurrencyType.Diamond, 1000);
        var button = game.Find<ChestContainer>().CommonChestButton;

        game.Tap(button);
        game.Tap(button);
        game.Wait(8.5f);
        game.Tap(button);
        Assert.Equal(1000, game.Balance(CurrencyType.Diamond));
        game.Wait(1);
        game.Tap(button);
        Assert.Equal((1, 940), (Opened, game.Balance(CurrencyType.Diamond)));

        int taps = 0;
        for (; Opened < 3; taps++)
        {
            game.WaitUntil(static () => Panel.OpenAgainButton.IsAvailable);
            game.Wait(0.5f);
            game.Tap(Panel.OpenAgainButton);
        }

        Assert.Equal(3, taps); // one of them answers the only question
    }

    [Fact]
    public void AQuestionAboutOneChestDoesNotCoverWhatAnotherHolds()
    {
        using var game = Start(useItemSets: true, keys: 1);
        game.SetBalance(CurrencyType.Diamond, 1000);
        game.Tap(game.Find<ChestContainer>().RareChestButton);
        game.Wait(0.5f);
        Assert.Contains(game.VisibleTexts, IsQuestion);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.Wait(1);
        Assert.True(Panel.IsEnabled);
        Assert.DoesNotContain(game.VisibleTexts, IsQuestion);

        static bool IsQuestion(string text) => text.StartsWith("No key left", StringComparison.Ordinal);
    }

    [Fact]
    public void AnAnswerCountsOnlyUntilTheChestsAreClosed()
    {
        using var game = Start(useItemSets: true, keys: 1);
        game.SetBalance(CurrencyType.RareKey, 1);
        game.SetBalance(CurrencyType.Diamond, 10_000);
        var chests = game.Find<ChestContainer>();
        game.Tap(chests.CommonChestButton);
        TapAgain();
        TapAgain();
        Assert.Equal(2, Opened);
        game.WaitUntil(static () => Panel.OpenAgainButton.IsAvailable);
        game.Tap(Panel.ExitButton!);
        game.Wait(1);

        game.Tap(chests.RareChestButton);
        float diamonds = game.Balance(CurrencyType.Diamond);
        TapAgain();

        Assert.Equal((3, diamonds), (Opened, game.Balance(CurrencyType.Diamond)));

        void TapAgain()
        {
            game.WaitUntil(static () => Panel.OpenAgainButton.IsAvailable);
            game.Wait(0.5f);
            game.Tap(Panel.OpenAgainButton);
        }
    }

    [Fact]
    public void AnUnaffordableChestLeadsToTheShop()
    {
        using var game = Start(useItemSets: false, keys: 0);

        game.Tap(game.Find<ChestContainer>().RareChestButton);
        game.Wait(1);

        Assert.Equal((0, NavigationState.Shop), (Opened, UIManager.Instance.Navigation.ActivePanel!.NavigationState));
    }

    [Fact]
    public void AnUnaffordableChestInTheShopStaysUnderTheFinger()
    {
        using var game = Start(useItemSets: true, keys: 0);
        var button = game.Find<ChestContainer>().CommonChestButton;
        var place = button.GetCanvasCenter();

        game.Tap(button);
        game.Wait(1);

        Assert.Equal((0, place), (Opened, button.GetCanvasCenter()));
    }

    [Fact]
    public void TheVideoChestDisappearsAtItsDailyLimit()
    {
        using var game = Start(useItemSets: true, keys: 0);
        var button = game.Find<ChestContainer>().FreeChestButton;

        for (int i = 0; i < 10 && button.Active; i++)
        {
            game.Tap(button);
            game.WaitUntil(static () => Panel is { IsEnabled: true, IsAnimationPlaying: false });
            game.Tap(Panel.ExitButton!);
            game.Wait(0.5f);
            Assert.Equal(i + 1, Opened);
        }

        Assert.Equal((false, true), (button.Active, button.IsReachedDailyLimit));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AChestOpenedBeforeAnyVisitToTheShopIsShown(bool useItemSets)
    {
        using var game = TestGame.Start(era: 3, remote: new() { ["use_item_sets"] = useItemSets ? "true" : "false" });
        game.SetBalance(CurrencyType.CommonKey, 1);

        Assert.True(ChestPurchase.TryPurchaseChest(ChestData.Common));

        Assert.True(Panel.IsEnabled);
    }

    /// <summary>Also for text that lies under the area that continues.</summary>
    private static bool IsShown(string part)
    {
        List<Label> labels = [];
        Panel.FindAllInTree(labels);
        return labels.Exists(label => label.Text.Contains(part, StringComparison.Ordinal));
    }

    private static TestGame Start(bool useItemSets, int keys, int freeChests = 0)
    {
        var game = TestGame.Start(era: 3, remote: new() { ["use_item_sets"] = useItemSets ? "true" : "false" });
        game.SetBalance(CurrencyType.CommonKey, keys);
        var source = Tables.Get<RWAdSource>("ads/common_chest");
        AdData.Current.GetDataByGUID(source.Guid).FreeCount = source.FreeCount - freeChests;
        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        game.Wait(1);
        if (useItemSets)
        {
            game.Tap(game.Find<GoToChestsButton>());
            game.Wait(1.5f);
        }

        return game;
    }
}
