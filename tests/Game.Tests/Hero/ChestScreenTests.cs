/*
 * Plays through buying and opening hero chests by tapping the real screens. Start prepares the
 * balance and navigates to the chests, after which each test taps a button, waits for the opening
 * panel and compares the number of opened chests with what was paid. Several tests run with item
 * sets on and off, since this remote setting changes both the route to the chests and the panel's
 * buttons. The panel and managers are looked up through static instances, so a game must have been
 * started before they are used.
 */
using Engine;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Integration;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tests.Hero;

public sealed class ChestScreenTests
{
    private static HeroManager Heroes => HeroManager.Instance;

    private static HeroChestOpeningPanel Panel => UIManager.Instance.GetDialog<HeroChestOpeningPanel>();

    /// <summary>
    /// Adds the counts of both chest controllers, so that the same assertions serve either setting.
    /// </summary>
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
        // The first tap only ends the animation. Closing the panel takes a second tap, below.
        Assert.Equal((true, false), (Panel.IsEnabled, Panel.IsAnimationPlaying));
        game.Wait(0.6f);
        Assert.Equal(useItemSets, Panel.OpenAgainButton.ActiveInScene);
        game.Tap(Panel.ExitButton!);
        Assert.False(Panel.IsEnabled);
        // The panel has closed without any explicit save by the test, so the count and the spent
        // key must already be stored when the game is killed.
        game.RestartAfterKill();

        Assert.Equal((1, 1f), (Opened, game.Balance(CurrencyType.CommonKey)));
    }

    [Fact]
    public void ButtonsOfTheOpeningBuyNothingWhileTheyMove()
    {
        using var game = Start(useItemSets: true, keys: 5);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.WaitUntil(static () => Panel.OpenAgainButton.IsAvailable);

        game.Tap(Panel.OpenAgainButton);
        // Click is called directly, without a tap on the screen, to show that the buttons
        // themselves refuse while moving. Only the tap before counts, making two chests in all.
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
        // Lifting moves the button into the dialog, and the update of its former neighbour must
        // not shift it.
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

        // The first tap opened one chest, so this one opens the remaining 1000 and uses up the
        // keys.
        game.Tap(Panel.OpenAllButton);
        game.Wait(0.5f);
        var results = UIManager.Instance.GetDialog<HeroChestAllV2OpeningPanel>();
        game.Tap(results.ExitButton!);

        Assert.Equal((1001, 0f), (Opened, game.Balance(CurrencyType.CommonKey)));
        Assert.Equal((false, true, false), (Panel.IsEnabled, results.IsEnabled, results.IsAnimationPlaying));
        List<CollectItemsAnimationView> cells = [];
        results.FindAllInTree(cells, includeInactive: true);
        // The number of cells stays between 20 and 40 however many chests were opened, so they
        // cannot be one per chest. Inactive cells are counted too.
        Assert.InRange(cells.Count, 20, 40);
    }

    [Fact]
    public void WithoutAKeyOnePressSpendsTheDiamonds()
    {
        using var game = Start(useItemSets: true, keys: 0);
        // A chest costs 60 diamonds when there is no key, so 120 pays for exactly two, the second
        // through the panel's own button.
        game.SetBalance(CurrencyType.Diamond, 120);
        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        Assert.Equal((1, 60f), (Opened, game.Balance(CurrencyType.Diamond)));

        game.WaitUntil(static () => Panel.OpenAgainButton.IsAvailable);
        game.Tap(Panel.OpenAgainButton);
        Assert.Equal((2, 0f), (Opened, game.Balance(CurrencyType.Diamond)));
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
    public void AnUnaffordableChestInTheShopLeadsToTheDiamonds()
    {
        using var game = Start(useItemSets: true, keys: 0);
        // Find returns one container, and the assertion on its type makes sure that it is the
        // diamond one.
        var diamonds = game.Find<ShopUIElementContainer>();
        var view = game.Find<ShopPanel>().FindInTree<ScrollView>()!;

        game.Tap(game.Find<ChestContainer>().CommonChestButton);
        game.Wait(0.3f);

        Assert.Equal((0, ContainerType.Diamond), (Opened, diamonds.ContainerType));
        // The shop must have scrolled until the container's centre matches the view's, within one
        // unit.
        Assert.Equal(view.GetCanvasCenter().Y, diamonds.GetCanvasCenter().Y, 1f);
    }

    [Fact]
    public void TheVideoChestDisappearsAtItsDailyLimit()
    {
        using var game = Start(useItemSets: true, keys: 0);
        var button = game.Find<ChestContainer>().FreeChestButton;

        // The bound of 10 keeps the test from looping forever if the button never disappears. If
        // it is still active then, the last assertion fails.
        for (int i = 0; i < 10 && button.Active; i++)
        {
            game.Tap(button);
            // The chest opens only after the video, so the test waits for a panel that is open and
            // has finished its animation.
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
        // Does not use Start, because that would visit the chest screens first, and the panel has
        // to work without this.
        using var game = TestGame.Start(era: 3, remote: new() { ["use_item_sets"] = useItemSets ? "true" : "false" });
        game.SetBalance(CurrencyType.CommonKey, 1);

        Assert.True(ChestPurchase.TryPurchaseChest(ChestData.Common));

        Assert.True(Panel.IsEnabled);
    }

    private static TestGame Start(bool useItemSets, int keys)
    {
        var game = TestGame.Start(era: 3, remote: new() { ["use_item_sets"] = useItemSets ? "true" : "false" });
        game.SetBalance(CurrencyType.CommonKey, keys);
        var source = Tables.Get<RWAdSource>("ads/common_chest");
        // Sets the saved free count to the source's full number, so the common chest has to be
        // paid for with keys or diamonds.
        AdData.Current.GetDataByGUID(source.Guid).FreeCount = source.FreeCount;
        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        game.Wait(1);
        // With item sets the chests are not on the hero screen itself, so one more tap and a
        // longer wait lead to them.
        if (useItemSets)
        {
            game.Tap(game.Find<GoToChestsButton>());
            game.Wait(1.5f);
        }

        return game;
    }
}
