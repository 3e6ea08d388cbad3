using System.Numerics;
using Engine;
using Game.Levels;
using Game.Modes;
using Game.Tools;

namespace Game.Tests.Modes;

public sealed class BattleGateTests
{
    [Theory]
    [InlineData(-3, 1, 0)]
    [InlineData(3, 0, 1)]
    [InlineData(0, 0, 0)]
    public void ACrowdTakesOnlyTheGateThatItRunsThrough(float x, int takenOnTheLeft, int takenOnTheRight)
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle();
        var warriors = manager.FindAll<BattleCrowdCountGate>()[1];
        var fireRate = manager.FindAll<BattleUpgradeGate>()[0];
        warriors.WorldPosition = new Vector3(-3, 0, 16);
        fireRate.WorldPosition = new Vector3(3, 0, 16);
        manager.StartWithOnly(warriors, fireRate);
        var crowd = manager.BattlePlayer.GetCrowdController();
        int before = crowd.Warriors.Count;

        var finger = new AutoSteering(Steering.Best, manager.BattlePlayer, () => x);
        double end = Time.Game + 3;
        game.WaitUntil(() =>
        {
            finger.Steer();
            return Time.Game > end;
        });
        finger.Release();

        Assert.Equal(
            (takenOnTheLeft * warriors.Value, takenOnTheRight == 1),
            (crowd.Warriors.Count - before, manager.BattlePlayer.GetPlayerShooterController().FireRateGain > 0));
    }

    /// <param name="leaveAt">How far the gate still is when the crowd steers away, in metres.</param>
    [Theory]
    [InlineData(5, false)]
    [InlineData(2, true)]
    public void WhoeverSeemsToStandInAGateGetsIt(float leaveAt, bool isTaken)
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle();
        var gate = manager.FindAll<BattleUpgradeGate>()[0];
        gate.WorldPosition = new Vector3(3, 0, 16);
        manager.StartWithOnly(gate);
        manager.BattlePlayer.WorldPosition = new Vector3(3, 0, 0);
        game.WaitUntil(() => gate.WorldPosition.Z < leaveAt);
        manager.BattlePlayer.WorldPosition = new Vector3(-3, 0, 0);
        game.Wait(2);
        Assert.Equal(isTaken, manager.BattlePlayer.GetPlayerShooterController().FireRateGain > 0);
    }

    [Fact]
    public void AnUpgradeGateServesTheCrowdOnceAndLeaves()
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle(battle: 2);
        var gate = manager.FindAll<BattleUpgradeGate>()[0];
        var shooter = manager.BattlePlayer.GetPlayerShooterController();
        gate.WorldPosition = new Vector3(0, 0, 12);
        manager.StartWithOnly(gate);
        float offered = gate.Value;
        gate.Hit(new HitInfo(shooter.DamagePerSecond, null));
        Assert.Equal(offered + 30 * 0.05f, gate.Value, 0.01f); // a second of full fire adds a twentieth
        float before = shooter.FireRate;

        game.Wait(3);

        Assert.Equal(before * (1 + gate.Value / 30), shooter.FireRate, 0.01f);
        Assert.False(gate.Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABarrelGivesItsWarriorsWhenShotAndKillsWhenTouched(bool isShot)
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle();
        var gate = manager.FindAll<BattleWarriorGate>()[0];
        var crowd = manager.BattlePlayer.GetCrowdController();
        crowd.IncreaseWarriorCount(20);
        int before = crowd.Warriors.Count;
        gate.WorldPosition = new Vector3(0, 0, 12);
        manager.StartWithOnly(gate);

        gate.Barrel.Hit(new HitInfo(gate.Barrel.Health - (isShot ? 0.9f : 1.5f), null));
        game.Wait(3);

        Assert.Equal(isShot ? 1 : -1, Math.Sign(crowd.Warriors.Count - before));
        Assert.False(gate.Active);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void ABarrelBreaksAfterAsManyShotsAsItSays(int battle)
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle(battle);
        var barrel = manager.FindAll<Barrel>()[0];
        var crowd = manager.BattlePlayer.GetCrowdController();
        float[] damages = [crowd.Warriors[0].WarriorShooterController.BaseDamage, .. crowd.Companions.Select(static companion => companion.Damage)];
        int promised = int.Parse(barrel.FindInTree<Label>()!.Text.Split(' ')[^1]);

        int fired = 0;
        while (barrel.IsHittable())
        {
            barrel.Hit(new HitInfo(damages[fired++ % damages.Length], null));
        }

        Assert.InRange(fired, promised - 1, promised + 1);
    }

    [Fact]
    public void AWeaponBarrelRaisesTheCrowdsDamage()
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle(battle: 3);
        var warrior = manager.BattlePlayer.GetCrowdController().Warriors[0].WarriorShooterController;
        float before = warrior.BaseDamage;
        manager.StartLevel();

        manager.FindAll<BattleWeaponGate>()[0].Barrel.Hit(HitInfo.Lethal(null));

        Assert.InRange(warrior.BaseDamage / before, 1.3f, 2);
    }
}
