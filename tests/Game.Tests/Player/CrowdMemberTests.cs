using Engine;
using Game.Hero;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Player;

public sealed class CrowdMemberTests
{
    private static CrowdController Crowd => GameManager.Instance.PlayerManager!.GetCrowdController();

    [Fact]
    public void LineupReusesKeptMembersAndFreezesWhenTheRunStarts()
    {
        using var game = TestGame.Start(level: 2);
        var lineup = Crowd.GetOrAdd<NamedLineup>();
        lineup.Choose("a", "b");
        var a = lineup.Members[0];
        var b = lineup.Members[1];

        lineup.Choose("c", NamedLineup.Unknown, "b");
        game.Wait(0.1f);
        Assert.Equal(["c", "b"], lineup.Members.Select(member => member.Name));
        Assert.Same(b, lineup.Members[1]);
        Assert.False(a.IsAlive());

        GameManager.Instance.StartGame();
        lineup.Choose("a");
        Assert.Equal(["c", "b"], lineup.Members.Select(member => member.Name));
    }

    [Fact]
    public void HeroKeepsThePlayerAliveUntilItDies()
    {
        using var game = TestGame.Start(level: 2);
        var hero = Crowd.AddHero(new HeroWarrior(), 0.3f);
        hero.WarriorVisualsController.SetModel("gunner");
        GameManager.Instance.StartGame();

        Crowd.ChangeCrowdCount(-Crowd.Warriors.Count);
        Assert.False(Crowd.Player.IsKilled);

        hero.Hit(new HitInfo(0.01f, null));
        Assert.True(Crowd.Player.IsKilled);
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

    private sealed class NamedLineup : CrowdLineup<string, SceneObject>
    {
        public const string Unknown = "unknown";

        private string[] _chosen = [];

        protected override IEnumerable<string> ChosenTypes => _chosen;

        public void Choose(params string[] names)
        {
            _chosen = names;
            Refresh();
        }

        protected override SceneObject? Create(string type) => type == Unknown ? null : Crowd.Add(new SceneObject { Name = type });
    }
}
