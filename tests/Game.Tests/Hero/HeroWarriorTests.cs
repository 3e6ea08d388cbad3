using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Player;
using Game.Ui;
using System.Numerics;
using Engine;
using Game.Hero.Screens;
using Game.Tools;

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

    [Theory]
    [InlineData("swift", BulletType.Shuriken)]
    [InlineData("fortune", BulletType.CannonBall)]
    [InlineData("hunter", BulletType.Arrow)]
    [InlineData("heroic", BulletType.Laser)]
    public void EquipmentChangesTheWaitingHeroAtOnce(string theme, BulletType bullet)
    {
        using var game = TestGame.Start(era: 3);
        var hero = game.Crowd.Heroes[0];
        var (shooter, view) = (hero.WarriorShooterController, hero.WarriorVisualsController.View);
        var bare = (Damage: shooter.BaseDamage, shooter.Range, hero.WarriorAnimationController.FireRate);

        HeroModelPages.Wear(theme);

        Assert.Equal(bullet, shooter.WeaponDefinition!.BulletType);
        Assert.Equal(5, view.Attachments.Count);
        Assert.Equal(theme == "heroic", hero.Outfit.IsHeroicSetActive);
        Assert.True(shooter.BaseDamage > bare.Damage && shooter.Range > bare.Range && hero.WarriorAnimationController.FireRate > bare.FireRate);

        Array.ForEach(Enum.GetValues<HeroItemSlotType>()[1..], HeroManager.Instance.ItemV2Controller.UnequipCurrentlyEquippedItemForSlot);
        Assert.Empty(view.Attachments);
        Assert.Equal(BulletType.Stone, shooter.WeaponDefinition.BulletType);
    }

    [Fact]
    public void AnyHitKillsTheHero()
    {
        using var game = TestGame.Start(era: 3, save: static save => save.PlayerData.AddPeopleLevel = 4);
        game.StartRun();
        game.Crowd.Heroes[0].Hit(new HitInfo(0.01f, null));
        Assert.Empty(game.Crowd.Heroes);
    }
}
