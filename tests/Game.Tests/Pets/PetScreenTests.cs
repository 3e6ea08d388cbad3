/*
 * Drives the pet screens as a player would, by tapping buttons, and then checks balances, the save
 * and the equipped slots. Most tests begin with OpenTab, which takes a callback that prepares the
 * save, boots the game and navigates to the pets tab; two start the game themselves because they
 * need changed content or no open tab. Dialogs are fetched from the tab, and tests that care about
 * persistence restart the game before they read the result.
 */
using Engine;
using Game.App;
using Game.Data;
using Game.Pets;
using Game.Pets.Screens;
using Game.Tools;
using Game.Ui;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Pets;

public sealed class PetScreenTests
{
    /// <summary>
    /// Looked up again on each use, like the properties below, since a controller kept in a
    /// variable across a restart could belong to the game before it.
    /// </summary>
    private static PetsSaveController Save => PetShortcuts.Save;

    private static PetsSlotController Slots => PetShortcuts.Slots;

    private static PetsBuildController Build => PetsManager.Instance.BuildController;

    private static PetsTab Tab => PetShortcuts.Tab;

    [Fact]
    public void ASummonIsSavedAtOnceAndThreeTapsCrackFinishAndCloseIt()
    {
        using var game = OpenTab(static data => data.PlayerData.PetCurrencies[CurrencyType.PetEgg] = 1);
        var dialog = Tab.GetCoveringDialog<PetCollectDialog>();
        // The first check comes about 0.7 seconds after this tap, well before the two seconds
        // after which the egg cracks by itself, so it is the tap that cracks it.
        game.TapAndWait(Tab.PetSummonContainer.PetSummonButton, 0.5f);
        foreach (var expected in new[] { (true, true, true), (true, false, true), (true, false, false) })
        {
            game.TapAndWait(dialog.BackgroundRaycaster, 0.2f);
            Assert.Equal(expected, (dialog.IsCracked, dialog.IsAnimationPlaying, dialog.IsEnabled));
        }

        // The restart shows that the price and the experience were already in the save, with
        // nothing further done to store them.
        game.RestartAfterKill();
        Assert.Equal((1, 0f), (Save.GetSummonQualityXp(), game.Balance(CurrencyType.PetEgg)));
    }

    [Fact]
    public void TheEggCracksAfterTwoSecondsAndTenPetsLandInOnePointThree()
    {
        using var game = OpenTab(static data => data.PlayerData.Diamond = 450);
        var dialog = Tab.GetCoveringDialog<PetCollectDialog>();
        game.Tap(Tab.PetSummonContainer.PetSummon10Button);
        // Both limits count from the tap: the crack is due at 2 seconds and the last pet at 2 +
        // 1.3 = 3.3.
        double start = Time.Game;
        game.WaitUntil(() => dialog.IsCracked);
        Assert.Equal(2, Time.Game - start, 0.08);
        game.WaitUntil(() => !dialog.IsAnimationPlaying);
        Assert.Equal(3.3, Time.Game - start, 0.1);
    }

    [Fact]
    public void APetIsUnlockedLevelledAndSwappedInAndOnlyEquippedModelsStayLoaded()
    {
        using var game = OpenTab(static data =>
        {
            PetSaves.Equip(data.PetsData, (PetType.Cat, 1), (PetType.Owl, 1));
            data.PlayerData.PetCurrencies = new() { [CurrencyType.BeePetEgg] = 5, [CurrencyType.PetFood] = 44 };
        });
        var dialog = Tab.GetCoveringDialog<PetInspectDialog>();
        // The second tap on the level button must do nothing: the first has used up all 44 food,
        // so the bee ends at level 2 and one of its five eggs remains. As both slots in use are
        // taken, the equip button leaves the bee waiting for a slot to be chosen.
        foreach (var button in new[] { Tab.InventoryContainer.Reveal(PetType.Bee), dialog.UnlockButton, dialog.LevelUpButton, dialog.LevelUpButton, dialog.EquipButton })
        {
            game.TapAndWait(button);
        }

        game.Play(Bot.CloseModals()); // the monthly card, which has a slot of its own
        game.TapAndWait(Tab.DisplayContainer.SlotButtons[1]);
        Assert.Equal([PetType.Cat, PetType.Bee], game.Crowd.Pets.Select(static pet => pet.PetType));

        UIManager.Instance.Navigation.SlideTo(NavigationState.Home);
        game.Wait(1);
        // The names come in the order of the pet table, not of the slots. The owl is missing
        // because the swap took it out of the crowd, so its model must have been released.
        Assert.Equal(["cat", "bee"], PetsConfig.Current.PetConfigs.Select(static pet => pet.ModelAsset).Where(Assets.IsLoaded<Model>));
        game.RestartAfterKill();
        Assert.Equal((2, true), (Save.GetPetLevel(PetType.Bee), Slots.IsPetEquipped(PetType.Bee)));
        Assert.Equal((5f - 3 - 1, 0f), (game.Balance(CurrencyType.BeePetEgg), game.Balance(CurrencyType.PetFood))); // the unlock and the level
    }

    [Fact]
    public void PetsThatTheTableDoesntKnowStaySavedButUnequipped()
    {
        const PetType FromALaterVersion = (PetType)99;
        const string Table = "tables/pets/pets.json";
        var table = JObject.Parse(File.ReadAllText(Path.Combine(TestGame.ContentFolder, Table)));
        table.SelectToken("PetConfigs[?(@.PetType == 'Bee')]")!.Remove();
        // Declared before the game and therefore disposed after it, so the changed folder exists
        // for as long as the game may read from it.
        using var content = new ChangedContent(Table, table.ToString());
        using var game = TestGame.Start(timeline: 2, era: 2, content: content.Folder, logsDebugLines: false, save: static data =>
        {
            PetSaves.Equip(data.PetsData, (PetType.Bee, 5), (FromALaterVersion, 7), (PetType.Cat, 3));
            data.PlayerData.PetCurrencies[CurrencyType.PetEgg] = 10;
        });
        // The cat keeps the third slot, index 2; it doesn't move up into the places of the two
        // unknown pets.
        Assert.Equal([(2, PetType.Cat)], Slots.GetEquippedPets());

        game.Restart();
        game.Play(new PetsBot().BetweenRuns()); // opens the pet screens
        Tab.GetCoveringDialog<PetsStatsInfoDialog>().Init();
        game.Wait(1);
        Assert.Empty(game.LogLines);
        game.RestartAfterKill();
        // Both unknown pets must still be there with their levels, even after the bot has used the
        // screens and the save has been written and read again.
        Assert.Equal([(PetType.Bee, 5), (FromALaterVersion, 7)], game.Data.PetsData.PetPersistentDatas
            .Where(static pet => !PetsConfig.Current.TryGetPetConfig(pet.PetType, out _)).Select(static pet => (pet.PetType, pet.Level)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADoubleClickOnUnlockOnlyUnlocks(bool isOverEquip)
    {
        using var game = OpenTab(static data => data.PlayerData.PetCurrencies = new() { [CurrencyType.BeePetEgg] = 5, [CurrencyType.PetFood] = 44 });
        var dialog = Tab.GetCoveringDialog<PetInspectDialog>();
        game.TapAndWait(Tab.InventoryContainer.Reveal(PetType.Bee));
        game.Tap(dialog.UnlockButton);
        // No wait separates the two taps, so the second lands where a quick double click would.
        // After the unlock, 5 - 3 = 2 eggs and 44 food are left, enough for a level, so a lack of
        // means can't be what keeps the bee at level 1.
        game.Tap(isOverEquip ? dialog.EquipButton : dialog.LevelUpButton);

        Assert.Equal((PetUnlockStatus.Unlocked, 1, false), (Save.GetPetUnlockStatus(PetType.Bee), Save.GetPetLevel(PetType.Bee), Slots.IsPetEquipped(PetType.Bee)));
    }

    [Fact]
    public void AnEmptySlotTakesTheNextCardAndACardBoughtDuringASwapTakesTheWaitingPet()
    {
        using var game = OpenTab(static data =>
        {
            PetSaves.Equip(data.PetsData, (PetType.Cat, 1));
            PetSaves.Own(data.PetsData, (PetType.Owl, 1), (PetType.Bat, 1));
            // Equip leaves the second slot without a pet; marking it empty makes it usable, unlike
            // a locked one.
            data.PetsData.Slots[1] = PetSlotStatus.Empty;
        });
        game.TapAndWait(Tab.DisplayContainer.SlotButtons[1]);
        // With the empty slot chosen beforehand, this single tap equips the owl, without the
        // inspect dialog's button.
        game.TapAndWait(Tab.InventoryContainer.Reveal(PetType.Owl));
        game.TapAndWait(Tab.InventoryContainer.Reveal(PetType.Bat));
        // Now no free slot is left, so the bat has to wait. Buying the card opens the third slot,
        // and the bat must land there without another tap.
        game.TapAndWait(Tab.GetCoveringDialog<PetInspectDialog>().EquipButton);
        game.TapAndWait(Tab.GetCoveringDialog<PetMonthlyCardDialog>().PriceButton);
        Assert.Equal([(0, PetType.Cat), (1, PetType.Owl), (2, PetType.Bat)], Slots.GetEquippedPets());
    }

    [Fact]
    public void ALockedBuildSlotKeepsItsStatAndRaisesThePrice()
    {
        using var game = OpenTab(static data => (data.PetsData.IsPetBuildUnlocked, data.PlayerData.PetCurrencies[CurrencyType.PetBuildToken]) = (true, 30));
        var dialog = Tab.GetCoveringDialog<PetBuildDialog>();
        foreach (var button in new Button[] { Tab.HeaderButtons.BuildButton, dialog.PetBuildButton, dialog.Views[0].LockButton, dialog.Views[1].LockButton })
        {
            game.TapAndWait(button);
        }

        // ToList keeps the values as they are now, for comparison after the two further builds.
        var before = game.Data.PetsData.PetBuildPersistentDatas.Values.ToList();
        game.TapAndWait(dialog.PetBuildButton);
        game.TapAndWait(dialog.PetBuildButton);

        // Both locks were tapped, yet only the first stat is expected to survive: the second must
        // still change, or a build would have nothing to roll. The tokens add up to the 30 at the
        // start: 25 spent and 5 left.
        Assert.Equal([true, false], game.Data.PetsData.PetBuildPersistentDatas.Values.Select(before.Contains));
        Assert.Equal((5f, 25f), (game.Balance(CurrencyType.PetBuildToken), Build.GetTotalSpentPetBuildToken()));
    }

    [Fact]
    public void TheShopSellsForExactlyThePrice()
    {
        using var game = OpenTab(static data => data.PlayerData.Diamond = 120);
        game.TapAndWait(Tab.HeaderButtons.ShopButton);
        var shop = Tab.GetCoveringDialog<PetsShopDialog>();
        var eggs = shop.MarketTab.Views[0];
        game.TapAndWait(eggs.PurchaseButton);
        // The balance equals the price, so this also covers the limit: 120 diamonds must suffice
        // and leave exactly zero.
        Assert.Equal((3f, 0f), (game.Balance(CurrencyType.PetEgg), game.Balance(CurrencyType.Diamond)));
        Assert.False(eggs.PurchaseButton.LooksDisabled); // two are left
        Assert.EndsWith("(2/3)", eggs.Children.OfType<Label>().Single().Text, StringComparison.Ordinal);
    }

    [Fact]
    public void TheShopAndTheCardTellTheirTimeInCapitals()
    {
        using var game = OpenTab(static _ => { });
        PetShortcuts.Card.ActivatePetMonthlyCard();
        game.TapAndWait(Tab.HeaderButtons.ShopButton);
        Assert.Contains("Refresh Time: 12H 0M", game.VisibleTexts);

        Tab.GetCoveringDialog<PetMonthlyCardDialog>().Init();
        game.Wait(1);
        Assert.Contains("Active for: 30D 0H", game.VisibleTexts);
    }

    [Theory]
    [InlineData(49, PetSlotStatus.Locked, false)]
    [InlineData(50, PetSlotStatus.Locked, true)]
    [InlineData(0, PetSlotStatus.Empty, true)]
    public void TheDotTellsOfDiamondsForASummonAndOfAnEmptySlot(float diamonds, PetSlotStatus secondSlot, bool hasDot)
    {
        using var game = TestGame.Start(timeline: 2, era: 2, save: data =>
        {
            // This pet, the unknown one and the cleared shop rule out other reasons for a dot.
            // What remains is the summon, which needs 50 diamonds (49 show none), and the empty
            // slot, which counts even with 0 diamonds.
            PetSaves.Equip(data.PetsData, (PetType.Cat, 50)); // at its maximum level, with eggs and food left over
            data.PetsData.PetPersistentDatas.Add(new() { PetType = (PetType)99, PetUnlockStatus = PetUnlockStatus.Unlockable }); // only in a later version
            data.PlayerData.PetCurrencies = new() { [CurrencyType.CatPetEgg] = 10_000, [CurrencyType.PetFood] = 1_000_000 };
            data.PetsData.Slots[1] = secondSlot;
        });
        PetsManager.Instance.ShopConfig.RwElements.Clear(); // free goods
        game.SetBalance(CurrencyType.Diamond, diamonds);
        Assert.Equal(hasDot, Tab.ShouldTabEnableIndicator());
    }

    private static TestGame OpenTab(Action<VaskDB> save)
    {
        var game = TestGame.Start(timeline: 2, era: 2, save: save);
        // The navigation runs as a routine of the host, so the tab appears only while the
        // following waits let the game go on.
        Host.Current.Run(AutoNavigator.GoTo(NavigationState.Pets));
        game.WaitUntil(static () => Tab.IsShown);
        game.Wait(1);
        return game;
    }
}
