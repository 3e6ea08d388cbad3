/*
 * Checks the crowd as a whole: where its members stand, how damage and power add up, who joins or
 * falls first, and when a run ends. Most tests start on an empty road, where nothing but the test
 * itself hurts anyone, and change the crowd through its own methods or by lethal hits. The
 * formation and level table tests work on plain objects or settings and need no run. Unless the
 * save says otherwise, the crowd begins with one warrior, which the counts below rely on.
 */
using System.Numerics;
using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Pets;
using Game.Player;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Player;

public sealed class CrowdTests
{
    [Fact]
    public void AFullCrowdLeavesHalfOfTheRoadFree()
    {
        using var game = TestGame.WithoutBoot();
        var positions = FormationSettings.Current.Crowd.CalculatePositions();
        Assert.True(positions.Count >= 40);
        // The body counts too, not just its centre, so the crowd stays within a strip five metres
        // wide.
        Assert.All(positions, static position => Assert.InRange(MathF.Abs(position.X) + WarriorBase.BodyRadius, 0, 2.5f));
        // Each slot is compared with those before it, which covers each pair once and never a slot
        // with itself.
        Assert.All(positions.Index(), slot => Assert.All(
            positions.Take(slot.Index), other => Assert.True(Vector3.Distance(slot.Item, other) > 0.5f)));
    }

    [Fact]
    public void AllDamageBonusesAreAddedUp()
    {
        using var game = TestGame.OnEmptyRoad();
        var stats = game.Crowd.CrowdStatsController;
        StatsCalculator.Instance.RegisterStatControllers(
        [
            new Bonus(StatSourceFlag.Card, StatType.Damage, 0.2f),
            new Bonus(StatSourceFlag.Blessing, StatType.Damage, 1),
            new Bonus(StatSourceFlag.HeroItemBase, StatType.Damage, 9), // only the hero's
            new Bonus(StatSourceFlag.Talents, StatType.CrowdDamageMultiplier, 0.1f),
            new Bonus(StatSourceFlag.Talents, StatType.TowerDamageMultiplier, 5),
        ]);
        stats.IncreaseMultipliers(damage: 0.5f, fireRate: 0, range: 0);
        game.Crowd.RefreshStats();
        // 1 + 0.2 + 1 + 0.1 + 0.5 = 2.8, so 10 becomes 28; multiplying the bonuses would give
        // 39.6. The hero's 9 and the towers' 5 must stay out.
        Assert.Equal(28, stats.ApplyDamageMultipliers(10), 1e-4f);
        Assert.Equal(2.8f * game.Crowd.Warriors[0].GetWarriorType().Damage, game.Crowd.Warriors[0].WarriorShooterController.BaseDamage, 1e-4f);
    }

    [Fact]
    public void CompanionsBuildOnTheErasDamageWhateverTheCrowdIsLike()
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: static save =>
        {
            save.HeroesData.UnlockHero();
            ChampionSaves.Own(save, ChampionType.Viking, 10, 0);
            PetSaves.Equip(save.PetsData, (PetType.Dragon, 50));
        });
        // ToList fixes the numbers now; a lazy query would read the later ones and compare them
        // with themselves.
        var damages = game.Crowd.Companions.Select(static companion => companion.Damage).ToList();
        float power = game.Crowd.Power, warrior = game.Crowd.Warriors[0].WarriorShooterController.BaseDamage;
        Assert.Equal(damages.Sum() + game.Crowd.Warriors.Count * warrior, power, 1e-3f * power);

        game.Crowd.IncreaseWarriorCount(2);
        game.Player.Upgrade(9, UpgradeType.FireRate);
        Assert.Equal(damages, game.Crowd.Companions.Select(static companion => companion.Damage));
        // Only the two new warriors add to the power. The fire rate changes neither it nor the
        // companions' damage.
        Assert.Equal(power + 2 * warrior, game.Crowd.Power, 1e-3f * power);
        game.Crowd.SetShotCount(2);
        // A second shot doubles the whole sum, companions included.
        Assert.Equal(2 * (power + 2 * warrior), game.Crowd.Power, 1e-3f * power);
    }

    [Fact]
    public void AtTheFinishLineChampionsAndPetsMoveInwardsAndKeepTheirPlaces()
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: static save =>
        {
            ChampionSaves.Own(save, ChampionType.Viking, 10, 0);
            ChampionSaves.Own(save, ChampionType.Ninja, 10, 1);
            PetSaves.Equip(save.PetsData, (PetType.Dragon, 50), (PetType.Cat, 1));
        });
        game.Crowd.IncreaseWarriorCount(60);
        game.Wait(1);
        Assert.All(game.Crowd.GetChampions(), static champion => Assert.True(champion.LocalPosition.Z > 2));
        Assert.All(game.Crowd.Pets, static pet => Assert.True(pet.LocalPosition.Z < -2));

        game.Crowd.FormationController.ToggleLevelEndMode(true);
        game.Wait(10);
        var places = game.Crowd.GetChampions().Concat<SceneObject>(game.Crowd.Pets).Select(static member => member.LocalPosition).ToList();
        // The extra 0.001 allows for rounding at the limit of 1.5.
        Assert.All(places, static place => Assert.InRange(place.X, -1.501f, 1.501f));
        game.Crowd.ChangeCrowdCount(-50);
        game.Wait(2);
        // Even with 50 warriors fewer, nobody may move, so the places are compared exactly.
        Assert.Equal(places, game.Crowd.GetChampions().Concat<SceneObject>(game.Crowd.Pets).Select(static member => member.LocalPosition));
    }

    [Fact]
    public void RingsSplitTheAmountAndArcsFillFromTheCenter()
    {
        // Ten divided among three rings gives three each; the remainder is dropped, which leaves
        // nine.
        Assert.Equal(9, new RadialFormation { Amount = 10, Rings = 3 }.CalculatePositions().Count);
        var arc = new AlternatingArcFormation { Range = new(0, 180) };
        // The first slot takes the middle of the range, 90 degrees, and the next two its ends. Abs
        // makes -180 count as 180, which is what Atan2 returns if Z is a hair below zero.
        Assert.Equal([90, 0, 180], Enumerable.Range(0, 3).Select(slot => arc.GetPosition(slot, 3, 2)).Select(position => MathF.Abs(MathF.Round(float.RadiansToDegrees(MathF.Atan2(position.Z, position.X))))));
        Assert.Equal(2, arc.GetPosition(0, 1, 2).Z, 1e-4f);
    }

    [Theory]
    [InlineData(-1, 1, 1)]
    [InlineData(2, 3, 3)]
    [InlineData(4, 3, 7)]
    public void WarriorLevelsBeyondTheTableOnlyAddDamage(int index, float health, float damage)
    {
        var types = new WarriorTypeData
        {
            WarriorTypes = [new() { Health = 1, Damage = 1 }, new() { Health = 2, Damage = 2 }, new() { Health = 3, Damage = 3 }],
            WarriorDamageIncreaseAmountPerWarriorUpgradeLevel = 2,
        };
        // An index below the table uses the first entry and one above it the last. Index 4 is two
        // past the end, so health stays 3 while damage is 3 + 2 * 2 = 7.
        Assert.Equal((health, damage), (types.GetWarriorType(index).Health, types.GetWarriorTypeDamage(index)));
    }

    [Fact]
    public void TheCrowdReflectsUpgradesAndLosesItsWeakestFirst()
    {
        using var game = TestGame.OnEmptyRoad();
        Assert.Equal([1], game.Crowd.Warriors.Select(warrior => warrior.Level));
        game.PlayerData.AddPeopleLevel = 4;
        game.PlayerData.EvolveLevel = 4;
        // The two fields alone change nobody; this report makes the crowd take them over.
        PlayerManager.ReportIdleUpgrade();
        Assert.Equal([2, 2, 2, 2], game.Crowd.Warriors.Select(warrior => warrior.Level));

        game.StartRun();
        game.Crowd.Warriors[1].SetLevel(5);
        game.Crowd.Warriors[2].SetLevel(1);
        // Must not reset the levels that were set during the run, as the next comparison shows.
        StatsCalculator.Instance.OnAnySourceStatChanged(new(1, StatType.WarriorUpgrade, StatSourceFlag.Talents)); // such as by a talent that is ready
        game.Crowd.ChangeCrowdCount(2);
        // The two newcomers join at 5, the highest level present. Taking three away then removes
        // the 1 and both 2s, wherever they stand.
        Assert.Equal([2, 5, 1, 2, 5, 5], game.Crowd.Warriors.Select(warrior => warrior.Level));
        game.Crowd.ChangeCrowdCount(-3);
        Assert.Equal([5, 5, 5], game.Crowd.Warriors.Select(warrior => warrior.Level));
    }

    [Fact]
    public void SurvivorsRegroupFiveMetersAfterTheLastDeath()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(6);
        game.StartRun();
        game.Wait(0.5f);
        // Kept as an object, because its index shifts with each death.
        var last = game.Crowd.Warriors[6];
        var position = last.LocalPosition;
        game.Crowd.Warriors[0].Hit(HitInfo.Lethal(null));
        game.Wait(0.5f);
        game.Crowd.Warriors[0].Hit(HitInfo.Lethal(null));
        // By now 1.05 seconds have passed since the first death but 0.55 since the second, so
        // staying put proves that the second one restarted the distance.
        game.Wait(0.55f); // more than five metres after the first death, less after the second
        Assert.Equal(position, last.LocalPosition);
        game.Wait(1);
        Assert.NotEqual(position, last.LocalPosition);
    }

    [Fact]
    public void ARunEndsOnceHoweverOftenItsLastWarriorDies()
    {
        using var game = TestGame.OnEmptyRoad();
        int ends = 0;
        EventChannels.LevelCompleted.OnValueChanged += _ => ends++;
        game.StartRun();
        game.Wait(0.5f);
        var last = game.Crowd.Warriors[0];
        // This hit already ends the run. The three calls after it each try to end it again, and
        // the counter must stay at one.
        last.Hit(HitInfo.Lethal(null));
        last.Die(HitInfo.Lethal(null), playFeedback: true);
        game.Player.Kill();
        game.Player.ChangeSection(SectionType.LevelEnd);
        game.Wait(2);

        Assert.Equal((1, 2, State.LevelSuccess), (ends, game.LevelData.currentLevelIndex, UIManager.Instance.CurrentState));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLastWarriorOfAHardEraSurvivesUntilTheFinishLineAndAReviveDoesNotProtectIt(bool isHero)
    {
        using var game = TestGame.OnEmptyRoad(isHard: true, save: save =>
        {
            if (isHero)
            {
                save.HeroesData.UnlockHero();
            }
        });
        game.SetBalance(CurrencyType.Diamond, 100);
        game.StartRun();
        game.Crowd.IncreaseWarriorCount(1);
        HitAll();
        // The first round leaves one warrior; the second shows that this one withstands further
        // lethal hits too.
        HitAll();
        Assert.Equal((isHero ? 1 : 0, 1, false), (game.Crowd.Companions.Count, game.Crowd.GetAliveWarriorCount(), game.Player.IsKilled));
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        HitAll();
        Assert.True(game.Player.IsKilled);
        Assert.True(ReviveController.Current.TryBuy());
        Assert.False(game.Player.IsKilled);
        // The protection ended at the finish line and doesn't return with the revive, so one round
        // is enough. The last warrior still counts as alive when the player is killed.
        HitAll();
        Assert.Equal((1, true), (game.Crowd.GetAliveWarriorCount(), game.Player.IsKilled));

        void HitAll()
        {
            // Iterates over a copy, since a lethal hit can remove a fighter from the crowd.
            foreach (var fighter in game.Crowd.Fighters.ToList())
            {
                fighter.Hit(HitInfo.Lethal(null));
            }
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheInvincibleWarriorIsRemovedWithTheRestOfTheCrowd(bool isKillingAll)
    {
        using var game = TestGame.OnEmptyRoad(isHard: true);
        game.Crowd.IncreaseWarriorCount(2);
        game.StartRun();
        if (isKillingAll)
        {
            game.Crowd.KillAll(playFeedback: false);
        }
        else
        {
            // Three is everyone: the first warrior and the two added.
            game.Crowd.DecreaseWarriorCount(3);
        }

        game.Wait(0.1f);
        // Looks at the crowd's children rather than its list of warriors, so a body left behind in
        // the scene would be noticed.
        Assert.Empty(game.Crowd.Children.OfType<Warrior>());
    }

    [Fact]
    public void AnIncomeGateRaisesTheCoinsOfTheRun()
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        float before = CurrencyManager.Instance.Currencies[CurrencyType.Coin].IncomeMultiplier;
        game.Player.Upgrade(0.5f, UpgradeType.Income);
        game.Crowd.IncreaseWarriorCount(3);
        game.Crowd.ChangeCrowdCount(-2); // who falls takes nothing along
        // The gate's 0.5 is added once, and neither the three who join nor the two who fall change
        // it.
        Assert.Equal(before + 0.5f, CurrencyManager.Instance.Currencies[CurrencyType.Coin].IncomeMultiplier, 1e-4f);
    }
}
