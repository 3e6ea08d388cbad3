using System.Numerics;
using Engine;
using Game.Hero;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Player;

public sealed class CrowdMemberTests
{
    private static CrowdController Crowd => GameManager.Instance.PlayerManager!.GetCrowdController();

    private static List<Companion> Companions => [.. Crowd.Companions.OfType<Companion>()];

    [Fact]
    public void LineupReusesKeptMembersAndFreezesWhenTheRunStarts()
    {
        using var game = TestGame.Start(level: 2);
        var lineup = Crowd.GetOrAdd<NamedLineup>();
        lineup.Choose("a", "b");
        var (a, b) = (Companions[0], Companions[1]);

        lineup.Choose("c", NamedLineup.Unknown, "b");
        game.Wait(0.1f);
        Assert.Equal(["c", "b"], Companions.Select(companion => companion.Name));
        Assert.Same(b, Companions[1]);
        Assert.False(a.IsAlive());

        GameManager.Instance.StartGame();
        lineup.Choose("a");
        Assert.Equal(["c", "b"], Companions.Select(companion => companion.Name));
    }

    [Fact]
    public void HeroKeepsThePlayerAliveUntilItDies()
    {
        using var game = TestGame.Start(level: 2);
        HeroWarrior.Spawn(Crowd, HeroManager.Instance.Config);
        var hero = Crowd.Heroes[0];
        GameManager.Instance.StartGame();

        Crowd.ChangeCrowdCount(-Crowd.Warriors.Count);
        Assert.False(Crowd.Player.IsKilled);

        hero.Hit(new HitInfo(0.01f, null));
        Assert.True(Crowd.Player.IsKilled);
    }

    /// <summary>The hero runs behind the crowd, out of the player's sight.</summary>
    [Fact]
    public void OnlyATrapThatCaughtTheCrowdsFrontReachesTheHero()
    {
        using var game = TestGame.OnEmptyRoad(level: 2);
        Crowd.IncreaseWarriorCount(20);
        HeroWarrior.Spawn(Crowd, HeroManager.Instance.Config);
        var hero = Crowd.Heroes[0];
        game.StartRun();
        var trap = game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true }, z: 60);

        hero.Hit(HitInfo.Lethal(null)); // a stray shot
        Crowd.Warriors.MinBy(static warrior => warrior.LocalPosition.Z)!.Hit(HitInfo.Lethal(trap));
        trap.Kill(hero);
        Assert.False(hero.IsKilled);

        Crowd.Warriors.MaxBy(static warrior => warrior.LocalPosition.Z)!.Hit(HitInfo.Lethal(trap));
        trap.Kill(hero);
        Assert.True(hero.IsKilled);
    }

    [Fact]
    public void EveryNewLevelShowsOnAWarrior()
    {
        using var game = TestGame.Start(level: 2);
        var warrior = Crowd.Warriors[0];
        var looks = Enumerable.Range(1, 16).Select(level =>
        {
            warrior.SetLevel(level);
            return warrior.WarriorVisualsController.View.Model;
        }).ToList();
        Assert.All(looks.Zip(looks.Skip(1)), static pair => Assert.NotSame(pair.First, pair.Second));
    }

    [Fact]
    public void NewWeaponReplacesTheOldModelAndCanBeHidden()
    {
        using var game = TestGame.Start(level: 2);
        var visuals = Crowd.Warriors[0].WarriorVisualsController;

        Crowd.TryToUpgradeCrowdWeapon(new WeaponDefinition { WeaponPrefab = "caveman_weapon" }, 9);
        visuals.ToggleWeapon(false);

        var weapon = Assert.Single(visuals.View.Attachments);
        Assert.Equal(("caveman_weapon", false), (weapon.Model.Name, weapon.Visible));
    }

    private sealed class Companion : SceneObject, ICompanion
    {
        public CompanionPlace Place => CompanionPlace.Back;

        public float Damage => 0;

        public float GetDamagePerSecond(CompanionGrowth growth) => 0;

        public void MoveToLocalPosition(Vector3 position, Ease ease, float delay = 0, float movementSpeed = 0) => LocalPosition = position;
    }

    private sealed class NamedLineup : CrowdLineup<string, Companion>
    {
        public const string Unknown = "unknown";

        private string[] _chosen = [];

        protected override IEnumerable<string> ChosenTypes => _chosen;

        public void Choose(params string[] names)
        {
            _chosen = names;
            Refresh();
        }

        protected override Companion? Create(string type) => type == Unknown ? null : Crowd.Add(new Companion { Name = type });
    }
}
