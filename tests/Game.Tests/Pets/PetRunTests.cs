/*
 * Puts a halted crowd with three equipped pets on an empty road and checks the pets' shooting,
 * their pause between death and revive, and their formation. The tests share StartRun, which
 * equips the pets in the save, starts the run and then stops the crowd, so that places measured
 * from it stay valid while time passes.
 */
using System.Numerics;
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
        var target = game.Level.Add(new Target { LocalPosition = new(1.8f, 0, game.Crowd.WorldPosition.Z + 9) });
        foreach (var warrior in game.Crowd.Warriors)
        {
            // Without a weapon the warriors add no hits, so the count below belongs to the pets.
            warrior.WarriorShooterController.WeaponDefinition = null;
        }

        // First shots and other one-time work fall into these six seconds, outside the measured
        // stretch.
        game.Wait(6);
        int hits = target.Hits;

        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Wait(3);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Three seconds at 3.2 + 2.24 + 1.63 = 7.07 attacks make about 21 hits; the room up to 31
        // is for double shots.
        Assert.InRange(target.Hits - hits, 22, 31); // 3.2, 2.24 and 1.63 attacks a second, and some double shots
    }

    [Fact]
    public void PetsStopWithTheRunAndComeBackAfterARevive()
    {
        using var game = StartRun();
        game.WaitUntil(static () => Scenes.Find<PetProjectile>() != null, 5);
        EventChannels.GameStopped.Invoke();
        game.Crowd.OnPlayerKilled();
        // Thirty looks, 0.1 seconds apart, also catch a projectile that appears only briefly.
        for (int i = 0; i < 30; i++)
        {
            game.Wait(0.1f);
            Assert.Null(Scenes.Find<PetProjectile>());
        }

        EventChannels.GameContinued.Invoke();
        game.WaitUntil(static () => Scenes.Find<PetProjectile>() != null, 5);
        Assert.All(game.Crowd.Pets, static pet => Assert.Equal(1, pet.LocalScale.X, 0.01f));
    }

    [Fact]
    public void TheDebugConsoleChangesThePetsFormation()
    {
        using var game = StartRun();
        var options = new PetsSimulationOptions { FormationRadius = 4 };
        AssertFirstPetMovesTo(new(0, 0, -4.9f));
        options.FormationOffsetY = 2;
        // The settings build on each other. With radius 4, this place and the next lie on one
        // circle around (0, 2, 1): 1 - 4 = -3 behind it, then 0 - 4 = -4 beside it.
        AssertFirstPetMovesTo(new(0, 2, -3));
        options.FormationArcRangeX = 40;
        AssertFirstPetMovesTo(new(-4, 2, 1));

        void AssertFirstPetMovesTo(Vector3 position)
        {
            game.Wait(2);
            Assert.Equal(0, Vector3.Distance(position, game.Crowd.Pets[0].LocalPosition), 0.01f);
        }
    }

    private static TestGame StartRun()
    {
        var game = TestGame.OnEmptyRoad(save: static data => PetSaves.Equip(data.PetsData, (PetType.Dragon, 50), (PetType.Bee, 20), (PetType.Owl, 1)));
        game.StartRun();
        game.StopMoving();
        return game;
    }

    private sealed class Target : SceneObject, IHittable
    {
        public Target()
        {
            Layer = Layers.Hittable;
            Components = [new SphereCollider { Radius = 0.5f }];
        }

        public int Hits { get; private set; }

        public void Hit(HitInfo hitInfo) => Hits++;

        public bool IsHittable() => true;
    }
}
