using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Game.Champions;
using Game.Champions.Screens;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Modes.Screens;
using Game.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Champions;

public sealed class SkillTests
{
    public static TheoryData<ChampionType> AllChampions => [.. Enum.GetValues<ChampionType>().Skip(1)];

    [Theory]
    [MemberData(nameof(AllChampions))]
    public void EachSkillDealsWhatItsDescriptionSays(ChampionType type)
    {
        using var game = StartStanding(type);
        var warrior = game.Crowd.GetChampions()[0];
        Assert.Equal(3, warrior.Champion.SkillStrategies.Count);
        foreach (var skill in warrior.Champion.SkillStrategies)
        {
            var targets = Enumerable.Range(0, skill is PiratePiercingSkillStrategy sharks ? sharks.PierceCount : 1).Select(_ => game.Level.Add(new Target())).ToList();
            skill.Execute(warrior);
            game.Wait(3.2f);
            float promised = float.Parse(Regex.Match(skill.GetDescription(), @"x(\d+) damage").Groups[1].Value);
            Assert.Equal((skill.Name, promised), (skill.Name, MathF.Round(targets.Sum(target => target.Damage) / warrior.GetCalculatedStat(StatType.Damage), 2)));
            Assert.Null(Scenes.Find<SkillProp>());
            targets.ForEach(target => target.DestroyNow());
            game.Crowd.GetChampions()[0].StopSkillCoroutine();
        }
    }

    [Theory]
    [MemberData(nameof(AllChampions))]
    public void StoppingInMidCastOrLosingTheTargetLeavesNothingBehind(ChampionType type)
    {
        using var game = StartStanding(type);
        var warrior = game.Crowd.GetChampions()[0];
        foreach (var skill in warrior.Champion.SkillStrategies)
        {
            var target = game.Level.Add(new Target());
            Cast(game, skill);
            EventBusManager.Raise<LevelCompleteEventContext>(default);
            Assert.True(warrior.Cast.Props.Count == 0 || skill is PiratePiercingSkillStrategy); // a flood runs its course
            Assert.Equal(Color.Clear, warrior.WarriorVisualsController.View.Overlay);
            game.Wait(3.2f);
            Assert.Null(Scenes.Find<SkillProp>());

            Cast(game, skill);
            target.DestroyNow();
            game.Wait(3.2f);
            Assert.Null(Scenes.Find<SkillProp>());
        }

        game.Level.Add(new Target());
        Cast(game, warrior.Champion.SkillStrategies[2]);
        warrior.Die(HitInfo.Lethal(null), playFeedback: true);
        game.Wait(3.2f);
        Assert.Null(Scenes.Find<SkillProp>());
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)] // the result is settled
    public void ShotsInFlightFinishWhenTheirChampionDiesOrTheLevelEnds(bool endsLevel, bool doesDamage)
    {
        using var game = StartStanding(ChampionType.Ice);
        var warrior = game.Crowd.GetChampions()[0];
        var target = game.Level.Add(new Target());
        Cast(game, warrior.Champion.SkillStrategies[0]);

        if (endsLevel)
        {
            EventBusManager.Raise<LevelFailEventContext>(default);
        }
        else
        {
            warrior.Die(HitInfo.Lethal(null), playFeedback: true);
        }

        Assert.NotNull(Scenes.Find<SkillProp>());
        game.Wait(2);
        Assert.Equal((null, doesDamage), (Scenes.Find<SkillProp>(), target.Damage > 0));
    }

    [Fact]
    public void ChangingTheSceneInMidCastLeavesNothingBehindAndTheTowerHasItsOwnStrip()
    {
        using var game = StartStanding(ChampionType.Space);
        Cast(game, game.Crowd.GetChampions()[0].Champion.SkillStrategies[2]);
        SceneFlowManager.Instance.EnterTowerGameFlow();
        game.WaitUntil(() => UIManager.Instance.CurrentState == State.TowerMenu);
        Assert.Null(Scenes.Find<SkillProp>());

        game.Wait(1.5f);
        game.Tap(game.Find<Game.Modes.Screens.ChallengeUI>().StarterButton);
        game.Wait(0.5f);
        Assert.Equal(ChampionType.Space, game.Find<ChampionSkillView>().Champion!.ChampionType);
    }

    [Fact]
    public void ChampionsCastInTurnAndTheStripFollowsThem()
    {
        using var game = StartStanding(ChampionType.Viking, ChampionType.Archer);
        double start = Time.Game;
        var champions = game.Crowd.GetChampions().ToList();
        List<ChampionSkillView> views = [];
        game.Find<ChampionsSkillsLabel>().FindAllInTree(views);
        foreach (var (index, due) in new[] { (0, 3.7), (1, 5.45), (0, 7.2) })
        {
            game.WaitUntil(() => champions[index].Cast.ObjectCount > 0);
            Assert.Equal(due, Time.Game - start, 0.1);
            Assert.InRange(views.Single(view => view.Champion == champions[index].Champion).Remaining, 0.92f, 1);
        }

        champions.ForEach(champion => champion.Die(HitInfo.Lethal(null), playFeedback: true));
        Assert.Null(Scenes.Find<ChampionsSkillsLabel>());
    }

    [Fact]
    public void AShootingSkillTakesItsDamageFromTheSkillStatAlone()
    {
        using var game = StartStanding(ChampionType.Viking);
        var warrior = game.Crowd.GetChampions()[0];
        var target = game.Level.Add(new Target());
        ChampionsManager.Instance.StatsController.IncreaseStat(2, StatType.ChampionSkillDamageMultiplier, ChampionGroup.Ancient);
        new ShootingSkillStrategy { DamageMultiplier = 9 }.Execute(warrior);
        game.Wait(1);
        Assert.Equal(2 * warrior.GetCalculatedStat(StatType.Damage), target.Damage, 0.001f);
    }

    private static void Cast(TestGame game, ChampionSkillStrategy skill)
    {
        skill.Execute(game.Crowd.GetChampions()[0]);
        game.Wait(0.1f);
        Assert.NotNull(Scenes.Find<SkillProp>());
    }

    private static TestGame StartStanding(params ChampionType[] lineup)
    {
        var game = TestGame.OnEmptyRoad(save: save => Array.ForEach(lineup, type => ChampionSaves.Own(save, type, 1, Array.IndexOf(lineup, type))));
        game.StartRun();
        game.StopMoving();
        game.Crowd.CrowdAnimationController.StopAttackAnimation();
        return game;
    }

    /// <summary>Wide and deep enough for every projectile of a cast.</summary>
    private sealed class Target : SceneObject, IHittable
    {
        public Target()
        {
            Layer = Layers.Hittable;
            LocalPosition = new Vector3(0, 0, 14);
            Components = [new BoxCollider { Size = new(14, 6, 6) }];
        }

        public float Damage { get; private set; }

        public void Hit(HitInfo hitInfo) => Damage += hitInfo.Damage;

        public bool IsHittable() => true;
    }
}
