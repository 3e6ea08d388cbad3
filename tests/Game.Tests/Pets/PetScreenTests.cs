using Engine;
using Game.App;
using Game.Data;
using Game.Pets;
using Game.Pets.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Pets;

public sealed class PetScreenTests
{
    private static PetsSaveController Save => PetShortcuts.Save;

    private static PetsSlotController Slots => PetShortcuts.Slots;

    private static PetsBuildController Build => PetsManager.Instance.BuildController;

    private static PetsTab Tab => PetShortcuts.Tab;

    [Fact]
    public void ASummonIsSavedAtOnceAndThreeTapsCrackFinishAndCloseIt()
    {
        using var game = OpenTab(static data => data.PlayerData.PetCurrencies[CurrencyType.PetEgg] = 1);
        var dialog = Tab.GetCoveringDialog<PetCollectDialog>();
        game.TapAndWait(Tab.PetSummonContainer.PetSummonButton, 0.5f);
        foreach (var expected in new[] { (true, true, true), (true, false, true), (true, false, false) })
        {
            game.TapAndWait(dialog.BackgroundRaycaster, 0.2f);
            Assert.Equal(expected, (dialog.IsCracked, dialog.IsAnimationPlaying, dialog.IsEnabled));
        }

        game.RestartAfterKill();
        Assert.Equal((1, 0f), (Save.GetSummonQualityXp(), game.Balance(CurrencyType.PetEgg)));
    }

    [Fact]
    public void TheEggCracksAfterTwoSecondsAndTenPetsLandInOnePointThree()
    {
        using var game = OpenTab(static data => data.PlayerData.Diamond = 450);
        var dialog = Tab.GetCoveringDialog<PetCollectDialog>();
        game.TapAndWait(Tab.PetSummonContainer.PetSummon10Button);
        Assert.Equal(450, game.Balance(CurrencyType.Diamond)); // the first tap only asks
        game.Tap(Tab.PetSummonContainer.PetSummon10Button);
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
        foreach (var button in new[] { Tab.InventoryContainer.Reveal(PetType.Bee), dialog.UnlockButton, dialog.LevelUpButton, dialog.LevelUpButton, dialog.EquipButton })
        {
            game.TapAndWait(button);
        }

        game.TapAndWait(Tab.DisplayContainer.SlotButtons[1]);
        Assert.Equal([PetType.Cat, PetType.Bee], game.Crowd.Pets.Select(static pet => pet.PetType));

        UIManager.Instance.Navigation.SlideTo(NavigationState.Home);
        game.Wait(1);
        Assert.Equal(["cat", "bee"], PetsConfig.Current.PetConfigs.Select(static pet => pet.ModelAsset).Where(Assets.IsLoaded<Model>));
        game.RestartAfterKill();
        Assert.Equal((2, true), (Save.GetPetLevel(PetType.Bee), Slots.IsPetEquipped(PetType.Bee)));
    }

    [Theory]
    [InlineData(PetType.Bee, 0, "EGG FOUND!")]
    [InlineData(PetType.Bee, 2, "NEW PET!")]
    [InlineData(PetType.Drone03, 2, "NEW PET!")] // it only helps champions, who are still locked
    public void APetJoinsInTheRevealOfItsLastEgg(PetType pet, int held, string headline)
    {
        using var game = OpenTab(data =>
            data.PlayerData.PetCurrencies = new() { [CurrencyType.BeePetEgg] = held, [CurrencyType.Drone03PetEgg] = held });

        Save.CollectPet(pet);
        Tab.OpenPetCollectDialog([pet]);
        game.WaitUntil(static () => Tab.GetCoveringDialog<PetCollectDialog>() is { IsCracked: true, IsAnimationPlaying: false });

        Assert.Contains(headline, game.VisibleTexts);
        var equip = Tab.GetCoveringDialog<PetCollectDialog>().EquipButton;
        Assert.Equal(held > 0, equip.ActiveInScene);
        if (held > 0)
        {
            game.TapAndWait(equip);
            game.RestartAfterKill();
            Assert.True(Slots.IsPetEquipped(pet));
        }
    }

    [Fact]
    public void EveryPetThatASummonCompletesIsPresentedAndCanBeEquipped()
    {
        using var game = OpenTab(static data =>
            data.PlayerData.PetCurrencies[CurrencyType.BeePetEgg] = data.PlayerData.PetCurrencies[CurrencyType.OwlPetEgg] = 2);
        PetType[] pets = [PetType.Owl, PetType.Ghost, PetType.Bee];
        Array.ForEach(pets, Save.CollectPet);
        Tab.OpenPetCollectDialog([.. pets]);
        var dialog = Tab.GetCoveringDialog<PetCollectDialog>();
        game.WaitUntil(() => dialog is { IsCracked: true, IsAnimationPlaying: false });
        var eggs = new List<Kit.ProgressBar>();
        dialog.FindAllInTree(eggs);
        Assert.Contains(eggs, static bar => bar.Text.EndsWith(" 1/3", StringComparison.Ordinal)); // the ghost's
        game.Wait(1);
        game.Tap(dialog.BackgroundRaycaster);
        foreach (var pet in new[] { PetType.Owl, PetType.Bee })
        {
            game.WaitUntil(() => dialog.EquipButton.ActiveInScene);
            game.Wait(1);
            game.Tap(dialog.EquipButton);
            game.TapAndWait(dialog.EquipButton); // a double click equips no other pet
            Assert.Equal([(0, pet)], Slots.GetEquippedPets());
        }

        Assert.False(dialog.IsEnabled);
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
            data.PetsData.Slots[1] = PetSlotStatus.Empty;
        });
        game.TapAndWait(Tab.DisplayContainer.SlotButtons[1]);
        game.TapAndWait(Tab.InventoryContainer.Reveal(PetType.Owl));
        game.TapAndWait(Tab.InventoryContainer.Reveal(PetType.Bat));
        game.TapAndWait(Tab.GetCoveringDialog<PetInspectDialog>().EquipButton);
        game.TapAndWait(Tab.DisplayContainer.SlotButtons[2]);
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

        var before = game.Data.PetsData.PetBuildPersistentDatas.Values.ToList();
        game.TapAndWait(dialog.PetBuildButton);
        game.TapAndWait(dialog.PetBuildButton);

        Assert.Equal([true, false], game.Data.PetsData.PetBuildPersistentDatas.Values.Select(before.Contains));
        Assert.Equal((5f, 25f), (game.Balance(CurrencyType.PetBuildToken), Build.GetTotalSpentPetBuildToken()));
    }

    [Fact]
    public void TheShopSellsForExactlyThePrice()
    {
        using var game = OpenTab(static data => data.PlayerData.Diamond = 120);
        game.TapAndWait(Tab.HeaderButtons.ShopButton);
        var shop = Tab.GetCoveringDialog<PetsShopDialog>();
        Assert.True(shop.OfferTab.IsFocused); // it has gifts
        game.TapAndWait(shop.MarketTab.TabButton);
        var eggs = shop.MarketTab.Views[0];
        game.TapAndWait(eggs.PurchaseButton);
        Assert.Equal(120, game.Balance(CurrencyType.Diamond)); // a free pack may have been where the finger is
        game.TapAndWait(eggs.PurchaseButton);
        Assert.Equal((3f, 0f), (game.Balance(CurrencyType.PetEgg), game.Balance(CurrencyType.Diamond)));
        Assert.True(eggs.PurchaseButton.LooksDisabled); // two are left, but no diamonds
        Assert.EndsWith("(2/3)", eggs.Children.OfType<Label>().Single().Text, StringComparison.Ordinal);
    }

    [Fact]
    public void AnEmptySlotEarnsADotOnlyIfAPetCouldTakeIt()
    {
        using var game = TestGame.Start(timeline: 2, era: 2, save: static data =>
        {
            PetSaves.Equip(data.PetsData, (PetType.Cat, 1));
            data.PetsData.Slots[1] = PetSlotStatus.Active;
            data.PlayerData.PetCurrencies[CurrencyType.PetBuildToken] = 1000; // the build is still locked
        });
        PetsManager.Instance.ShopConfig.RwElements.Clear(); // free goods
        Assert.False(Tab.ShouldTabEnableIndicator());
        PetSaves.Own(game.Data.PetsData, (PetType.Owl, 1));
        Assert.True(Tab.ShouldTabEnableIndicator());
    }

    private static TestGame OpenTab(Action<VaskDB> save)
    {
        var game = TestGame.Start(timeline: 2, era: 2, save: save);
        Host.Current.Run(AutoNavigator.GoTo(NavigationState.Pets));
        game.WaitUntil(static () => Tab.IsShown);
        game.Wait(1);
        return game;
    }
}
