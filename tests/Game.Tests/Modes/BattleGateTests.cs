using System.Numerics;
using Engine;
using Game.Levels;
using Game.Modes;
using Game.Player;

namespace Game.Tests.Modes;

public sealed class BattleGateTests
{
    [Theory]
    [InlineData(-3)]
    [InlineData(0)]
    [InlineData(3)]
    public void OfTwoGatesSideBySideTheCrowdGetsOneOnly(float x)
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle(level: 2);
        var gates = manager.FindAll<BattleCrowdCountGate>().Where(static gate => gate.Value > 0).Take(2).ToList();
        gates[0].WorldPosition = new Vector3(-3, 0, 12);
        gates[1].WorldPosition = new Vector3(3, 0, 12);
        manager.StartWithOnly(gates[0], gates[1]);
        manager.BattlePlayer.WorldPosition = new Vector3(x, 0, 0);
        var crowd = manager.BattlePlayer.GetCrowdController();
        crowd.IncreaseWarriorCount(40); // wide enough to touch both from the middle
        int before = crowd.Warriors.Count;
        game.Wait(3);
        Assert.Contains(crowd.Warriors.Count - before, x < 0 ? [gates[0].Value] : x > 0 ? [gates[1].Value] : gates.ConvertAll(static gate => gate.Value));
        Assert.DoesNotContain(gates, static gate => gate.Active);
    }

    [Fact]
    public void AnUpgradeGateGrowsWithEveryShotAndServesTheCrowdOnce()
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle(battle: 2);
        var gate = manager.FindAll<BattleUpgradeGate>().First(static gate => gate.UpgradeType == UpgradeType.FireRate);
        var shooter = manager.BattlePlayer.GetCrowdController().CrowdStatsController;
        gate.WorldPosition = new Vector3(0, 0, 12);
        manager.StartWithOnly(gate);
        float divider = manager.Battle.GateData.dividers[UpgradeType.FireRate], offered = gate.Value;
        gate.Hit(new HitInfo(divider / 2, null));
        float before = shooter.FireRate;
        game.Wait(3);
        Assert.Equal(before + 0.5f + offered / divider, shooter.FireRate, 0.01f);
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

    [Fact]
    public void ABarrelShowsNoNeedlessDecimal()
    {
        using var game = TestGame.WithoutBoot();
        Assert.Equal("25K", Scenes.Add(new Barrel(null!, health: 25_000)).FindInTree<Label>()!.Text);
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

        Assert.InRange(warrior.BaseDamage / before, 1.3f, 10);
    }
}
