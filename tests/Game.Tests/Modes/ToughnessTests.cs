using Engine;
using Game.App;
using Game.Champions;
using Game.Levels;
using Game.Pets;
using Game.Tools;

namespace Game.Tests.Modes;

/// <summary>Armies of very different strength enter the same level of a side mode.</summary>
public sealed class ToughnessTests
{
    private static readonly Action<VaskDB> _strong = Train(championLevel: 8, petLevel: 15), _strongest = Train(championLevel: 15, petLevel: 50);

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(5)]
    public void NoArmyWipesOutADungeonButAStrongerOneIsFaster(int dungeon)
    {
        float strong = Measure(_strong);
        float strongest = Measure(_strongest);
        Assert.InRange(strongest, 0.1f, 0.95f * strong);

        float Measure(Action<VaskDB> army)
        {
            using var game = TestGame.Start(timeline: 3, save: army + (save => save.LevelData.DungeonIndex = dungeon));
            var level = game.EnterDungeon();
            return level.FindInTree<StandingWarrior>()!.GetMaxHealth() / level.Player.GetPlayerShooterController().DamagePerSecond;
        }
    }

    [Fact]
    public void TheTowersBossComesCloseToAnyArmyButAStrongerOneIsFaster()
    {
        float strong = Fight(_strong);
        float strongest = Fight(_strongest);
        Assert.True(strongest < strong - 1, $"{strongest} s instead of {strong} s");

        static float Fight(Action<VaskDB> army)
        {
            using var game = TestGame.Start(timeline: 3, save: army + (static save => save.LevelData.TowerFloorIndex = 5));
            var tower = game.EnterTower();
            tower.StartLevel();
            double start = Time.Game;
            game.WaitUntil(() => tower.ChallengeRun.HasEnded, timeout: 18);
            Assert.True(tower.ChallengeRun.IsWon);
            Assert.InRange(tower.Boss.WayLeft, 0, 0.4f);
            return (float)(Time.Game - start);
        }
    }

    private static Action<VaskDB> Train(int championLevel, int petLevel) => save =>
    {
        save.HeroesData.UnlockHero();
        ChampionSaves.Own(save, ChampionType.Viking, championLevel, slot: 0);
        ChampionSaves.Own(save, ChampionType.Archer, championLevel, slot: 1);
        PetSaves.Equip(save.PetsData, (PetType.Cat, petLevel), (PetType.Bee, petLevel));
    };
}
