using Engine;
using Game.Core;
using Game.Levels;
using Game.Pets;
using Game.Tools;

namespace Game.Tests.Pets;

public sealed class PetRunTests
{
    [Fact]
    public void PetsHitATargetBesideTheirLaneWithoutAllocating()
    {
        using var game = StartRun();
        var enemy = game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1, EnemyHealth = int.MaxValue, FireRate = 0.01f }, x: 2.5f, z: 12);
        foreach (var warrior in game.Crowd.Warriors)
        {
            warrior.WarriorShooterController.WeaponDefinition = null;
        }

        game.Wait(6);
        float health = enemy.Health;

        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Wait(3);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(enemy.Health < health);
    }

    [Fact]
    public void PetsStopWithTheRunAndComeBackAfterARevive()
    {
        using var game = StartRun();
        game.WaitUntil(static () => Scenes.Find<PetProjectile>() != null, 5);
        EventChannels.GameStopped.Invoke();
        game.Crowd.HidePets();
        for (int i = 0; i < 30; i++)
        {
            game.Wait(0.1f);
            Assert.Null(Scenes.Find<PetProjectile>());
        }

        EventChannels.GameContinued.Invoke();
        game.WaitUntil(static () => Scenes.Find<PetProjectile>() != null, 5);
        Assert.All(game.Crowd.Pets, static pet => Assert.Equal(1, pet.LocalScale.X, 0.01f));
    }

    private static TestGame StartRun()
    {
        var game = TestGame.OnEmptyRoad(save: static data => PetSaves.Equip(data.PetsData, (PetType.Dragon, 50), (PetType.Bee, 20), (PetType.Owl, 1)));
        game.StartRun();
        game.StopMoving();
        return game;
    }
}
