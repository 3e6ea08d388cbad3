/*
 * Checks the members that make up a crowd: lineups of companions, the hero, champions, and the
 * warriors' looks and weapons. The crowd is reached through the running game's player manager, so
 * a test has to start a game before it uses the Crowd property. The lineup test brings its own
 * minimal companion and a lineup keyed by name, which lets it choose members freely and compare
 * instances.
 */
using System.Numerics;
using Engine;
using Game.Champions;
using Game.Hero;
using Game.Levels;
using Game.Player;
using Game.Tools;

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

        // "c" is new, the unknown name yields no member and leaves no gap, and "b" must stay the
        // same object. The order follows the choice, so "c" comes first although it was created
        // last.
        lineup.Choose("c", NamedLineup.Unknown, "b");
        game.Wait(0.1f);
        Assert.Equal(["c", "b"], Companions.Select(companion => companion.Name));
        Assert.Same(b, Companions[1]);
        Assert.False(a.IsAlive());

        GameManager.Instance.StartGame();
        // Once the run has started, a new choice must not change who is there.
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

        // With the warriors gone the hero is the last one standing, so the 0.01 damage below must
        // end both the hero and the player.
        Crowd.ChangeCrowdCount(-Crowd.Warriors.Count);
        Assert.False(GameManager.Instance.PlayerManager!.IsKilled);

        hero.Hit(new HitInfo(0.01f, null));
        Assert.True(GameManager.Instance.PlayerManager!.IsKilled);
    }

    [Fact]
    public void AChampionFallsOnceItsHealthIsGoneWhoeverStandsBesideIt()
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: static save => ChampionSaves.Own(save, ChampionType.Viking, 10, 0));
        game.StartRun();
        var champion = Assert.Single(Crowd.GetChampions());
        champion.Hit(new HitInfo(0.6f * champion.Health, null));
        Assert.False(champion.IsKilled);
        // The first hit took 60 percent, so this one covers the rest whether Health means the full
        // or the remaining amount.
        champion.Hit(new HitInfo(champion.Health, null));
        Assert.True(champion.IsKilled);
        Assert.Empty(Crowd.GetChampions());
    }

    [Fact]
    public void EveryWarriorLevelOfAnEraHasALookOfItsOwn()
    {
        using var game = TestGame.Start(level: 2);
        foreach (var era in GameContent.Current.Timelines.GetActiveTimelineList().SelectMany(static timeline => timeline.Eras))
        {
            var types = era.WarriorTypeData.WarriorTypes;
            // Looks are compared within one era; another era may use the same pair of model and
            // skin.
            Assert.Equal(types.Count, types.DistinctBy(static type => (type.Model, type.Skin)).Count());
        }
    }

    [Fact]
    public void NewWeaponReplacesTheOldModelAndCanBeHidden()
    {
        using var game = TestGame.Start(level: 2);
        var visuals = Crowd.Warriors[0].WarriorVisualsController;

        Crowd.TryToUpgradeCrowdWeapon(new WeaponDefinition { WeaponPrefab = "egypt_1_weapon" }, 9);
        visuals.ToggleWeapon(false);

        // Single fails if the old weapon is still attached beside the new one.
        var weapon = Assert.Single(visuals.View.Attachments);
        Assert.Equal(("egypt_1_weapon", false), (weapon.Model.Name, weapon.Visible));
    }

    private sealed class Companion : SceneObject, ICompanion
    {
        public CompanionPlace Place => CompanionPlace.Back;

        public float Damage => 0;

        /// <summary>
        /// Ignores easing, delay and speed and jumps to the place at once.
        /// </summary>
        public void MoveToLocalPosition(Vector3 position, Ease ease, float delay = 0, float movementSpeed = 0) => LocalPosition = position;
    }

    private sealed class NamedLineup : CrowdLineup<string, Companion>
    {
        public const string Unknown = "unknown";

        private string[] _chosen = [];

        protected override IEnumerable<string> ChosenTypes => _chosen;

        public void Choose(params string[] names)
        {
            // Set before Refresh, which reads the names through ChosenTypes.
            _chosen = names;
            Refresh();
        }

        /// <summary>
        /// Adding the companion to the crowd is what makes it show up in the Companions list above.
        /// </summary>
        protected override Companion? Create(string type) => type == Unknown ? null : Crowd.Add(new Companion { Name = type });
    }
}
