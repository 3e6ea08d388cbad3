/*
 * Checks the hero as a fighter in the crowd: when he joins, how equipment changes his weapon,
 * looks and stats, and when he can die. Tests start at era 3 where they need him and fetch him
 * from game.Crowd. Some change his items while he waits, others start a run and strike him or the
 * crowd directly with Hit. The heroic set and the finish line are reached by switching the
 * player's section, not by walking there.
 */
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Levels;
using Game.Player;
using Game.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Hero;

public sealed class HeroWarriorTests
{
    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, 1)]
    public void TheHeroJoinsTheCrowdOnceUnlocked(int era, int heroes)
    {
        using var game = TestGame.Start(era: era);
        Assert.Equal(heroes, game.Crowd.Heroes.Count);
    }

    /// <summary>
    /// Hero, shooter and view are fetched once before the change, so the test also proves that
    /// equipping updates the existing objects.
    /// </summary>
    [Theory]
    [InlineData("swift", BulletType.HeroWindBlade)]
    [InlineData("fortune", BulletType.HeroHammer)]
    [InlineData("hunter", BulletType.HeroFireArrow)]
    [InlineData("heroic", BulletType.HeroLightSword)]
    public void EquipmentChangesTheWaitingHeroAtOnce(string theme, BulletType bullet)
    {
        using var game = TestGame.Start(era: 3);
        var hero = game.Crowd.Heroes[0];
        var shooter = hero.WarriorShooterController;
        var view = hero.WarriorVisualsController.View;
        // Copies the plain numbers, which can then be compared with the live values after
        // equipping.
        var bare = (Damage: shooter.BaseDamage, shooter.Stats.Range, hero.WarriorAnimationController.FireRate);

        HeroSaves.Wear(theme);

        Assert.Equal(bullet, shooter.WeaponDefinition!.BulletType);
        Assert.Equal(5, view.Attachments.Count);
        Assert.Equal(theme == "heroic", hero.VisualsController.IsHeroicSetActive);
        Assert.True(shooter.BaseDamage > bare.Damage && shooter.Stats.Range > bare.Range && hero.WarriorAnimationController.FireRate > bare.FireRate);

        // The range drops the first enum value and so relies on Unequipped coming first.
        Array.ForEach(Enum.GetValues<HeroItemSlotType>()[1..], HeroManager.Instance.ItemV2Controller.UnequipCurrentlyEquippedItemForSlot);
        Assert.Empty(view.Attachments);
        Assert.Equal(BulletType.Stone, shooter.WeaponDefinition.BulletType);
    }

    /// <summary>
    /// With the other warriors gone, damage of just 0.01 is enough to kill him.
    /// </summary>
    [Fact]
    public void AnyHitKillsTheHeroOnceNobodyShieldsHim()
    {
        using var game = TestGame.Start(era: 3, save: static save => save.PlayerData.AddPeopleLevel = 4);
        game.StartRun();
        // ToList takes a copy, because kills can change the crowd's list during the loop.
        game.Crowd.Warriors.ToList().ForEach(static warrior => warrior.Hit(HitInfo.Lethal(null)));
        game.Crowd.Heroes[0].Hit(new HitInfo(0.01f, null));
        Assert.Empty(game.Crowd.Heroes);
    }

    /// <summary>
    /// Two layers are struck within the first quarter of a second. After the crowd is killed the
    /// count must stay at two, however long the game runs on.
    /// </summary>
    [Fact]
    public void TheHeroicSetStrikesTheWallLayerByLayerUntilTheCrowdIsLost()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        HeroSaves.Wear("heroic");
        game.StartRun();
        game.StopMoving();
        game.Crowd.Heroes[0].Hit(HitInfo.Lethal(null)); // the wave strikes without a hero too
        var layers = game.Wall.Layers;
        // Taken before the section changes, as the strikes begin with it.
        var healths = layers.Select(static layer => layer.Hexagons[0].HexHealth).ToList();
        game.Player.ChangeSection(SectionType.LevelEndShooter);

        game.Wait(0.25f);
        Assert.Equal(2, CountStruckLayers());
        game.Crowd.KillAll(playFeedback: false);
        game.Wait(0.5f);
        Assert.Equal(2, CountStruckLayers());

        // The first hexagon stands for its whole layer.
        int CountStruckLayers() => layers.Index().Count(layer => layer.Item.Hexagons[0].HexHealth < healths[layer.Index]);
    }

    /// <summary>
    /// In a hard level two lethal hits leave the last hero standing. Once the section changes to
    /// LevelEndShooter the protection is over, and the next hit ends the run.
    /// </summary>
    [Fact]
    public void AHeroSavedAsTheLastWarriorSurvivesEveryHitUntilTheFinishLine()
    {
        using var game = TestGame.OnEmptyRoad(era: 3, isHard: true);
        game.StartRun();
        var hero = game.Crowd.Heroes[0];
        game.Crowd.Warriors.ToList().ForEach(static warrior => warrior.Hit(HitInfo.Lethal(null)));

        hero.Hit(HitInfo.Lethal(null));
        hero.Hit(HitInfo.Lethal(null));

        Assert.Equal((1, false, false), (game.Crowd.GetAliveWarriorCount(), hero.IsKilled, game.Player.IsKilled));
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        hero.Hit(HitInfo.Lethal(null));
        Assert.True(game.Player.IsKilled);
    }

    /// <summary>
    /// The four pieces belong to different themes, so no set bonus takes part. The bonuses in the
    /// tab must equal the hero's real gain over his bare stats.
    /// </summary>
    [Theory]
    [InlineData("weapon_swift", "helmet_hunter", "armour_heroic", "necklace_fortune")]
    public void ShotsGainExactlyTheBonusesThatTheTabShows(params string[] assets)
    {
        using var game = TestGame.Start(era: 3);
        var hero = game.Crowd.Heroes[0];
        var bare = Measure();

        foreach (string asset in assets)
        {
            HeroManager.Instance.ItemV2Controller.ToggleEquipped(HeroSaves.Collect(HeroItemConfig.Current.HeroItemsV2.Find(item => item.Asset == asset)!, RarityQuality.Common, 1));
        }

        UIManager.Instance.Navigation.SlideTo(NavigationState.Hero);
        game.Wait(1);
        var shown = game.Find<HeroStatsLabel>().Children.OfType<StatView>().Select(static view => view.Value).ToList();

        Assert.All(shown, static bonus => Assert.True(bonus > 0));
        // Going from 10 to 12 is shown as 12 / 10 - 1 = 0.2.
        Assert.Equal(shown, Measure().Zip(bare, static (now, before) => now / before - 1), static (a, b) => MathF.Abs(a - b) < 0.001f);

        // Damage, fire rate and range must stay in the order in which the label lists them, as the
        // values are matched by position.
        float[] Measure() => [hero.WarriorShooterController.BaseDamage, hero.WarriorAnimationController.FireRate, hero.WarriorShooterController.Stats.Range];
    }
}
