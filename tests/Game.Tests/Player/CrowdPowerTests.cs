/*
 * Compares the power calculated for a crowd before and after a change: an upgrade bought on the
 * home screen, a piece of the hero's gear, or losses during a run. Each test prepares a save, lets
 * the game apply the change for a moment and then reads the result from CrowdPower, from the
 * members' damage or from the visible text. The last one measures memory instead, because the
 * power of a running crowd is calculated repeatedly.
 */
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Levels.Screens;
using Game.Pets;
using Game.Player;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Player;

/// <summary>The power on the home screen, and what the screens promise to add to it.</summary>
public sealed class CrowdPowerTests
{
    /// <summary>With a hero, who deals much of the damage, and of whose own strength only a part grows with the crowd.</summary>
    [Theory]
    [InlineData(UpgradeType.FireRate)]
    [InlineData(UpgradeType.Range)]
    [InlineData(UpgradeType.TimeMachine)]
    [InlineData(UpgradeType.AddWarrior)]
    [InlineData(UpgradeType.Evolve)]
    [InlineData(UpgradeType.AddWarrior, 1, 2)]
    [InlineData(UpgradeType.Evolve, 1)]
    [InlineData(UpgradeType.Evolve, 3)]
    [InlineData(UpgradeType.TimeMachine, 9, 1, 10)]
    public void AnUpgradeRaisesThePowerByAboutAsMuchAsItsButtonPromises(UpgradeType type, int peopleLevel = 9, int evolveLevel = 1, int timeWarpLevel = 0)
    {
        // The optional arguments fill people, evolve and time warp level in that order, so
        // (AddWarrior, 1, 2) means people level 1 and evolve level 2.
        using var game = TestGame.Start(era: 2, save: save =>
        {
            save.HeroesData.UnlockHero();
            (save.PlayerData.AddPeopleLevel, save.PlayerData.EvolveLevel) = (peopleLevel, evolveLevel);
            if (timeWarpLevel > 0)
            {
                save.Own(ProgressionSaves.Card("Time Warp"), timeWarpLevel); // half fills the machines' bar
            }
        });
        var heroes = HeroManager.Instance;
        var blade = new ItemQualityPair(heroes.ItemConfig.HeroItemsV2.Single(static item => item.ItemName == "Swift Blade"), RarityQuality.Epic);
        // The piece has to be owned before it can be put on.
        heroes.ItemV2Controller.Collect(blade);
        heroes.ItemV2Controller.ToggleEquipped(blade);
        game.Wait(0.1f);
        var button = UIManager.Instance.IdlePanel.UpgradeButtons.First(button => button.UpgradeType == type);
        game.SetBalance(CurrencyType.Coin, 1e9f);
        for (int i = 0; i < 12 && !button.IsMaxLevel; i++) // the last one may bring less
        {
            // Label and power are read before the tap, since both change with the purchase. "+10%"
            // becomes 0.1.
            float promised = float.Parse(button.GainLabel.Text.Trim('+', '%')) / 100, before = CrowdPower.Calculate();
            game.Tap(button);
            game.Wait(0.1f);
            // Allows 5 percent of the promise either way plus a fixed 0.006, without which small
            // promises would leave hardly any room. A promise of 0.1 accepts 0.089 to 0.111, one
            // of 0.01 accepts 0.0035 to 0.0165.
            Assert.InRange(CrowdPower.Calculate() / before - 1, 0.95f * promised - 0.006f, 1.05f * promised + 0.006f);
        }
    }

    /// <summary>A weapon adds damage, a helmet critical hits. An epic one lets the crowd fire faster, or hit harder if it can't.</summary>
    [Theory]
    [InlineData("Swift Blade", RarityQuality.Common, 1, 1.15f)]
    [InlineData("Swift Cap", RarityQuality.Common, 1, 1.003f)]
    [InlineData("Swift Cap", RarityQuality.Epic, 6, 1.03f)]
    public void TheHerosGearRaisesThePowerAtOnce(string item, RarityQuality quality, float fireRate, float factor)
    {
        using var game = TestGame.Start(level: 1, era: 2, save: save =>
        {
            save.HeroesData.UnlockHero();
            save.PlayerData.fireRate = fireRate;
        });
        var heroes = HeroManager.Instance;
        var piece = new ItemQualityPair(heroes.ItemConfig.HeroItemsV2.Single(candidate => candidate.ItemName == item), quality);
        float before = CrowdPower.Calculate();
        heroes.ItemV2Controller.Collect(piece);
        heroes.ItemV2Controller.ToggleEquipped(piece);
        game.Wait(0.1f);
        float after = CrowdPower.Calculate();
        // The factor is a lower limit: 1.15 takes a power of 100 to at least 115. The 5 merely
        // catches a result that is far too high.
        Assert.InRange(after / before, factor, 5);
        // Below 100 the screen shows one decimal, from 100 on none.
        Assert.Contains($"POWER   {BalanceFormatter.Format(after, after < 100 ? 1 : 0)}", game.VisibleTexts);
    }

    [Fact]
    public void WhoeverFallsOnTheRoadWeakensEveryoneAtTheWall()
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: static save => save.HeroesData.UnlockHero());
        game.StartRun();
        // Fills up to exactly eight, however many the crowd starts with, so that the next line
        // removes half.
        game.Crowd.IncreaseWarriorCount(8 - game.Crowd.GetAliveWarriorCount());
        game.Crowd.ChangeCrowdCount(-4);
        game.Wait(0.1f);
        var (warrior, hero) = GetDamages();
        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => game.Player.SectionType == SectionType.LevelEndShooter);
        // Half the crowd is gone, and a quarter of the damage is left for warrior and hero alike.
        // Multiplying by 0.25 only shifts a float's exponent, so the exact comparison holds.
        Assert.Equal((0.25f * warrior, 0.25f * hero), GetDamages());

        (float, float) GetDamages() => (game.Crowd.Warriors[0].WarriorShooterController.BaseDamage, game.Crowd.Companions[0].Damage);
    }

    /// <summary>The coins on the road follow it.</summary>
    [Fact]
    public void ThePowerOfARunningCrowdIsWorkedOutWithoutAllocating()
    {
        using var game = TestGame.OnEmptyRoad(save: static save =>
        {
            save.HeroesData.UnlockHero();
            ChampionSaves.Own(save, ChampionType.Viking, 10, 0);
            PetSaves.Equip(save.PetsData, (PetType.Dragon, 50));
        });
        game.StartRun();
        // Hero, champion and pet must all be present, or the measurement would miss their part of
        // the calculation.
        Assert.Equal(3, game.Crowd.Companions.Count);
        // An unmeasured first call takes the one-time allocations, such as those of compiling and
        // filling caches.
        CrowdPower.CalculateCurrent(game.Player);
        long before = GC.GetAllocatedBytesForCurrentThread();
        CrowdPower.CalculateCurrent(game.Player);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
