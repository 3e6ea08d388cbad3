using Game.Core;
using Game.Data;
using Game.Progression;
using Game.Progression.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Progression;

public sealed class AbilityTests
{
    private static AbilityManager Manager => AbilityManager.Instance;

    [Fact]
    public void MissionsCountAcrossARestartAndUnlockTheirAbilitiesInOrder()
    {
        using var game = TestGame.Start(era: 3, save: static save => save.PlayerData.Diamond = 150, remote: AbilityPages.AbilitiesOn);
        Assert.Empty(Manager.PurchaseWithDiamonds(1)); // everything is locked
        Assert.Equal(150, game.Balance(CurrencyType.Diamond));

        DiamondPayment.TryPay(60, "test");
        game.Restart();
        List<string> unlocked = [];
        Manager.OnAbilitiesUnlocked += abilities => unlocked.AddRange(abilities.Select(static ability => ability.Name));
        DiamondPayment.TryPay(39, "test");
        Assert.Equal("Spend diamonds (99 / 100)", MissionContainer.Current.Find("spend_100")!.Description);
        DiamondPayment.TryPay(1, "test");
        Assert.Equal(["Haste"], unlocked);

        // Spending doesn't count against collecting.
        CurrencyType.Diamond.Credit(50, GameMode.Any);
        Assert.Equal(["Haste", "Might"], unlocked);

        Assert.False(MissionContainer.Current.Find("battle_4")!.IsActive);
        game.LevelData.BattleIndex = 3;
        MissionManager.Instance.SetAllMissionsProgression();
        Assert.Equal(["Haste", "Might", "Chronos"], unlocked);
    }

    [Fact]
    public void SwitchingToAbilitiesAndBackLosesNothingAndCompensatesOnce()
    {
        using var game = TestGame.Start(era: 3, save: static save =>
        {
            save.Own(ProgressionSaves.Card("Berserker"));
            save.PlayerData.Diamond = 900;
        });
        float cardDamage = 1 + ProgressionSaves.Card("Berserker").GetValue(1);
        Assert.Equal(cardDamage, Damage(), 1e-5f);

        Switch(game, useAbility: true);
        Assert.Equal(1, Damage());
        game.Tap("Cards");
        game.Wait(1);
        UIManager.Instance.Navigation.GetTab<AbilityTab>()!.Select();
        game.Wait(1);
        game.Tap("UPGRADE x10");
        float abilityDamage = Damage();
        Assert.True(abilityDamage > 1);

        Switch(game, useAbility: false);
        game.Tap("CLAIM");
        Assert.Equal(cardDamage, Damage(), 1e-5f);

        Switch(game, useAbility: true);
        Assert.Equal(abilityDamage, Damage());
        Switch(game, useAbility: false);
        Assert.DoesNotContain("CLAIM", game.VisibleTexts);
        Assert.Equal((10f, 0f), (game.Balance(CurrencyType.CardPack), game.Balance(CurrencyType.Diamond)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheSwitchShowsAndHidesTheAbilities(bool useAbility)
    {
        using var game = TestGame.Start(era: 3, remote: useAbility ? AbilityPages.AbilitiesOn : null);
        game.Tap("Cards");
        game.Wait(1);
        Assert.Equal((useAbility, true), (game.VisibleTexts.Contains("ABILITIES"), game.VisibleTexts.Contains("1 CARD")));
    }

    private static float Damage() => StatsCalculator.Instance.GetStat(StatType.Damage, StatSourceFlag.All);

    private static void Switch(TestGame game, bool useAbility)
    {
        game.SetRemote(new() { [AbilityRemoteConfig.USE_ABILITY_KEY] = useAbility ? "true" : "false" });
        game.RestartAfterKill();
        game.Wait(1.5f);
    }
}
