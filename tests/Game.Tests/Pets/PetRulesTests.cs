/*
 * Checks the rules of the pets: stat totals, slots, summoning, the shop's stock, the monthly card,
 * the conversion of older saves and the unlocking of the pet build. Tests begin with a prepared
 * save, act through the controllers of PetsManager, and read back balances, slots and the pets in
 * the crowd. Much of it turns on time, so the clock is moved forwards, backwards and into other
 * time zones, by advancing it while the game runs or by restarting after an absence. Restarts also
 * show that a result was saved and isn't paid or counted twice.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Offers;
using Game.Pets;
using Game.Pets.Screens;
using Game.Tools;

namespace Game.Tests.Pets;

public sealed class PetRulesTests
{
    /// <summary>
    /// Like the shortcuts below, this reads the manager anew on each use, since several tests
    /// restart the game and go on using the same names.
    /// </summary>
    private static PetsSaveController Save => PetsManager.Instance.SaveController;

    private static PetsSlotController Slots => PetsManager.Instance.SlotController;

    private static PetMonthlyCardController Card => PetsManager.Instance.PetMonthlyCardController;

    private static PetsBuildController Build => PetsManager.Instance.BuildController;

    private static PetsShopController Shop => PetsManager.Instance.ShopController;

    private static PetsShopInGameCurrencyElement Bundle(ShopReplenishType period) => PetsManager.Instance.ShopConfig.GetInGameCurrencyElements(period)[0];

    [Fact]
    public void RunningStatTotalsEqualThoseRebuiltAtTheNextStart()
    {
        using var game = TestGame.Start(save: static data =>
        {
            PetSaves.Equip(data.PetsData, (PetType.Dragon, 4));
            PetSaves.Own(data.PetsData, (PetType.Drone, 9));
        });
        PetsManager.Instance.ForceLevelUpPet(PetType.Dragon);
        // The total is 4.925 with the Dragon and 4.82 once the Drone has taken its slot. The
        // running game changes the total as pets level up and swap, while a restart computes it
        // from the save, so a leftover of the Dragon would show as a difference.
        Assert.Equal(3.6f + 1 + 0.325f, Damage(), 0.0001f);
        PetsManager.Instance.ForceLevelUpPet(PetType.Drone);
        Slots.EquipPet(PetType.Drone, 0);
        Assert.Equal(3.3f + 1 + 0.52f, Damage(), 0.0001f);

        game.Restart();
        Assert.Equal(3.3f + 1 + 0.52f, Damage(), 0.0001f);

        static float Damage() => PetsManager.Instance.StatsController.GetStat(StatType.Damage);
    }

    [Fact]
    public void ASummonThatCrossesAThresholdOpensTheSecondSlotButNeverThePremiumOne()
    {
        using var game = TestGame.Start(save: static data => data.PetsData.CollectedEggCount = 6);
        game.SetBalance(CurrencyType.Diamond, 449);
        // With 449 diamonds a price of 450 is refused, and the refused summon must add no eggs.
        Assert.False(Save.TryCollectPet(out _, new(CurrencyType.Diamond, 450), 10));
        // Brings the egg count from 6 to 7, still at quality level 1 with the second slot locked.
        // The ten eggs that follow make 17, which crosses the threshold in the middle of one
        // summon.
        Assert.True(Save.TryCollectPet(out _, new(CurrencyType.Diamond, 0), 1));
        Assert.Equal((1, PetSlotStatus.Locked), (Save.GetPetSummonQualityLevel(), Slots.GetSlotStatus(1)));
        Assert.True(Save.TryCollectPet(out var pets, new(CurrencyType.Diamond, 449), 10));

        Assert.Equal((10, 2, 0f), (pets.Count, Save.GetPetSummonQualityLevel(), game.Balance(CurrencyType.Diamond)));
        // One egg and then ten make 11; the refused summon would have made it 21.
        Assert.Equal(11, PetsConfig.Current.PetConfigs.Sum(pet => game.Balance(pet.PetEggType)));
        Assert.Equal((PetSlotStatus.Empty, PetSlotStatus.Locked), (Slots.GetSlotStatus(1), Slots.GetSlotStatus(2)));
    }

    [Fact]
    public void ThreeDaysOfFreeEggsUnlockThreePets()
    {
        using var game = TestGame.Start();
        var offer = PetsManager.Instance.ShopConfig.RwElements[0];
        int eggs = 3 * offer.MaxStockAmount * (int)offer.GetRewards()[0].Amount;
        // Draws are random, so thirty players are simulated. Each begins with one egg of the
        // tutorial pet.
        for (int player = 0; player < 30; player++)
        {
            var own = new Dictionary<PetType, int> { [PetsConfig.Current.TutorialPetType] = 1 };
            for (int hatched = 1; hatched <= eggs; hatched++)
            {
                // The quality level grows by one with each threshold reached: with thresholds of
                // 10 and 30, the twelfth egg would be drawn at level 2.
                int level = 1 + PetsConfig.Current.PetSummonQualityLevelThresholds.Count(threshold => threshold <= hatched);
                var pet = PetsConfig.Current.GetRandomPetBySummonQuality(level);
                own[pet] = own.GetValueOrDefault(pet) + 1;
            }

            // A pet counts as unlocked when its eggs cover its unlock cost. Fewer than 3 would
            // break the promise of the free eggs, and more than 15 would make them too generous.
            Assert.InRange(own.Count(static entry => entry.Value >= PetsConfig.Current.PetUnlockCosts[entry.Key]), 3, 15);
        }
    }

    [Fact]
    public void PeriodsRestockOnceEachAndSurviveAClockSetAheadAndBack()
    {
        using var game = TestGame.Start();
        game.SetBalance(CurrencyType.Diamond, 100_000);
        // Four attempts per period meet stocks of 3, 2 and 1, so the surplus attempts must fail: 3
        // times 3, 2 times 12 and 60 make 93 eggs.
        for (int i = 0; i < 4; i++)
        {
            Array.ForEach(PetsShopController.ShopReplenishTypes, static period => Shop.TryPurchase(Bundle(period), period));
        }

        Assert.Equal(3 * 3 + 2 * 12 + 60, game.Balance(CurrencyType.PetEgg));

        // The game starts at noon, so this stops six minutes short of midnight with all stocks
        // empty. The next 0.2 hours cross midnight and refill the daily stock alone.
        game.RestartAfterKill(TimeSpan.FromHours(11.9));
        Assert.Equal([0, 0, 0], Stock());
        game.AdvanceClock(TimeSpan.FromHours(0.2));
        Assert.Equal([3, 0, 0], Stock());
        game.Restart(TimeSpan.FromDays(10));
        Assert.Equal([3, 2, 0], Stock());

        game.AdvanceClock(TimeSpan.FromDays(400));
        // Buys one daily bundle with the clock 400 days ahead. Back at the right date the stocks
        // read 2, 2 and 1: the way back neither refills nor empties them, and the next day
        // restocks the daily bundle as usual.
        Shop.TryPurchase(Bundle(ShopReplenishType.Daily), ShopReplenishType.Daily);
        game.AdvanceClock(TimeSpan.FromDays(-400));
        Assert.Equal([2, 2, 1], Stock());
        game.AdvanceClock(TimeSpan.FromDays(1));
        Assert.Equal([3, 2, 1], Stock());

        static int[] Stock() => Array.ConvertAll(PetsShopController.ShopReplenishTypes, static period => Shop.GetPurchasesLeft(Bundle(period), period));
    }

    /// <summary>The shop was last restocked twelve hours before midnight in another time zone.</summary>
    [Theory]
    [InlineData(9, 3)]
    [InlineData(-8, 20)]
    public void TheShopRestocksAtMidnightWhereThePlayerIs(int zone, int hoursToMidnight)
    {
        using var game = TestGame.Start();
        game.SetBalance(CurrencyType.Diamond, 1000);
        Shop.TryPurchase(Bundle(ShopReplenishType.Daily), ShopReplenishType.Daily);
        game.Clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("There", TimeSpan.FromHours(zone), null, null));
        game.Restart(TimeSpan.FromHours(hoursToMidnight - 0.1));
        Assert.Equal(2, Shop.GetPurchasesLeft(Bundle(ShopReplenishType.Daily), ShopReplenishType.Daily));
        game.AdvanceClock(TimeSpan.FromHours(0.2));
        Assert.Equal(3, Shop.GetPurchasesLeft(Bundle(ShopReplenishType.Daily), ShopReplenishType.Daily));
    }

    [Fact]
    public void TheFreeOfferIsBackWhenTheShopRestocksEvenAfterAClockSetAheadAndBack()
    {
        using var game = TestGame.Start();
        int index = PetsManager.Instance.ShopConfig.RwElements.FindIndex(static element => element.IsFree);
        var free = PetsManager.Instance.ShopConfig.RwElements[index];
        game.AdvanceClock(TimeSpan.FromDays(400));
        Shop.TryPurchase(free, ShopReplenishType.Daily);
        game.Restart(TimeSpan.FromDays(-400));
        // Looked up again by its index, so that the counts below come from the restarted game's
        // offer.
        free = PetsManager.Instance.ShopConfig.RwElements[index];
        int left = free.ClaimsLeft;
        int leftAtRestock = 0;

        // Reads the offer at the moment of the event, so the claim must be back before listeners
        // hear of the restock, not some time after.
        PetsShopController.OnShopReplenished += _ => leftAtRestock = free.ClaimsLeft;
        game.AdvanceClock(TimeSpan.FromDays(1));
        Assert.Equal(left + 1, leftAtRestock);
    }

    [Fact]
    public void AClockThatWasWrongForAWhileTakesNoDaysOffAMonthlyCard()
    {
        using var game = TestGame.Start();
        PurchaseFlow.RequestPurchase(PetMonthlyCardController.ProductId);
        game.ClockError = TimeSpan.FromDays(-400);
        // Gives the running game time to notice a clock 400 days slow. After the correction the
        // card must still last its thirty days: active at 29.9 and expired at 30.1.
        game.Wait(1.1f);
        game.ClockError = default;
        game.AdvanceClock(TimeSpan.FromDays(29.9));
        Assert.True(Card.IsPetMonthlyCardActive);
        game.AdvanceClock(TimeSpan.FromDays(0.2));
        Assert.False(Card.IsPetMonthlyCardActive);
    }

    [Fact]
    public void OneVideoBooksOnePurchase()
    {
        using var game = TestGame.Start();
        var video = PetsManager.Instance.ShopConfig.RwElements[0];
        AdData.Current.IncrementFreeCount(video.RWAdSource.Guid);
        Shop.TryPurchase(video, ShopReplenishType.Daily);
        // The second call comes before the first has paid out, and must not book another purchase.
        Shop.TryPurchase(video, ShopReplenishType.Daily);
        game.WaitUntil(() => game.Balance(CurrencyType.PetBuildToken) > 0);
        // One more second gives a second reward the time to show up, if there were one.
        game.Wait(1);

        int booked = PetsShopPersistentData.Current.GetPurchasedCount(video.ID, ShopReplenishType.Daily);
        Assert.Equal((1, 15f), (booked, game.Balance(CurrencyType.PetBuildToken)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheMonthlyCardIsSoldOnceAndTakesItsSlotBackAfterThirtyDays(bool expiresWhileClosed)
    {
        using var game = TestGame.Start(save: static data => PetSaves.Own(data.PetsData, (PetType.Cat, 3)));
        PurchaseFlow.RequestPurchase(PetMonthlyCardController.ProductId);
        // Slot 2 is the one the card opens. While the card runs the product can't be granted
        // again, and the pet stays equipped across a restart.
        Slots.EquipPet(PetType.Cat, 2);
        game.Restart(TimeSpan.FromDays(29.9));
        Assert.False(PurchaseFlow.GetProduct(PetMonthlyCardController.ProductId)!.CanGrant);
        Assert.True(Slots.IsPetEquipped(PetType.Cat));

        if (expiresWhileClosed)
        {
            game.Restart(TimeSpan.FromDays(0.2));
        }
        else
        {
            game.AdvanceClock(TimeSpan.FromDays(0.2));
        }

        // Turning the clock back to a date within the thirty days must not revive the card. The
        // slot stays locked, the Cat stays out of the crowd and its income bonus is gone.
        game.AdvanceClock(TimeSpan.FromDays(-10));
        Assert.Equal((false, PetSlotStatus.Locked, 0), (Card.IsPetMonthlyCardActive, Slots.GetSlotStatus(2), game.Crowd.Pets.Count));
        Assert.Equal(0, PetsManager.Instance.StatsController.GetStat(StatType.Income), 0.0001f);
    }

    [Fact]
    public void AFirstGenerationSaveIsConvertedAndRefundedOnce()
    {
        using var game = TestGame.Start(timeline: 2, era: 2, tutorial: TutorialType.PetsV1Compensation, save: static data =>
        {
            PetSaves.MakeFirstGeneration(data.PetsData);
            data.PlayerData.PetCurrencies = new() { [CurrencyType.PetEgg] = 5, [CurrencyType.PetFood] = 200, [CurrencyType.GhostPetEgg] = 7 };
        });
        Assert.Empty(Slots.GetEquippedPets());
        // Killed before the claim, the game must offer the compensation again. Killed right after
        // it, the game must keep the refund and not show the popup a second time.
        game.RestartAfterKill();
        game.Wait(4);
        game.Tap("CLAIM");
        game.RestartAfterKill();
        game.Wait(1);

        // Eggs rise from 5 to 35 and food from 200 to 266, while the 7 old Ghost eggs are used up.
        Assert.Equal((35f, 200f + 22 + 44, 0f), (game.Balance(CurrencyType.PetEgg), game.Balance(CurrencyType.PetFood), game.Balance(CurrencyType.GhostPetEgg)));
        Assert.Null(Scenes.Find<PetsV1CompensationPopup>());
    }

    [Fact]
    public void ADamagedRecordDoesNotWipeThePets()
    {
        using var game = TestGame.Start(save: static data =>
        {
            PetSaves.Equip(data.PetsData, (PetType.Cat, 7), (PetType.Owl, 900));
            // One record loses its unlock status and the other has a level of 900. Both pets must
            // stay in the crowd: the Cat keeps level 7 and the Owl is brought down to 50.
            data.PetsData.PetPersistentDatas[0].PetUnlockStatus = PetUnlockStatus.Unset;
        });
        Assert.Equal((2, 7, 50), (game.Crowd.Pets.Count, Save.GetPetLevel(PetType.Cat), Save.GetPetLevel(PetType.Owl)));
    }

    [Fact]
    public void AMissingOldCostTableRefundsNothing() =>
        Assert.Equal((0f, 0f), PetsUtils.GetPetLevelUpCumulativeCostToUpgradeToLevel(9, RarityQuality.Rare, []));

    /// <summary>
    /// Rows two to four differ from one another in mode or config: five floors unlock the build
    /// after a tower level, but not after a battle and not with pets switched off, which also keeps
    /// the equipped Cat out of the crowd.
    /// </summary>
    [Theory]
    [InlineData(4, GameMode.Tower, true, false)]
    [InlineData(5, GameMode.Tower, true, true)]
    [InlineData(5, GameMode.Battle, true, false)]
    [InlineData(5, GameMode.Tower, false, false)]
    public void BeatingTheFifthFloorUnlocksTheBuildWhilePetsAreOn(int floors, GameMode mode, bool isOn, bool isUnlocked)
    {
        using var game = TestGame.Start(remote: new() { ["pets_config"] = isOn ? """{"IsActive":true}""" : """{"IsActive":false}""" }, save: data =>
        {
            data.LevelData.TowerFloorIndex = floors;
            PetSaves.Equip(data.PetsData, (PetType.Cat, 1));
        });
        // Raises the event directly instead of playing a floor, so the floor count has to come
        // from the save prepared above.
        EventBusManager.Raise(new LevelCompleteEventContext { GameMode = mode, LevelData = game.LevelData });
        Assert.Equal((isUnlocked, isOn ? 1 : 0), (Build.IsPetBuildUnlocked(), game.Crowd.Pets.Count));
    }
}
