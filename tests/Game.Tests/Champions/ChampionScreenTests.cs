using Engine;
using Game.App;
using Game.Champions;
using Game.Champions.Screens;
using Game.Data;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Champions;

public sealed class ChampionScreenTests
{
    private static ChampionsSaveController Rules => ChampionsManager.Instance.SaveController;

    private static ChampionsTab Tab => UIManager.Instance.Navigation.GetTab<ChampionsTab>()!;

    [Theory]
    [InlineData(ChampionType.Archer, 50, 0, true, 0, 0)]
    [InlineData(ChampionType.Archer, 30, 250, true, 0, 50)]
    [InlineData(ChampionType.Archer, 30, 150, false, 30, 150)]
    [InlineData(ChampionType.Cowboy, 80, 800, true, 80, 0)]
    public void UnlockingSpendsTokensOnlyOnTheNextChampion(ChampionType type, float tokens, float diamonds, bool isUnlocked, float tokensLeft, float diamondsLeft)
    {
        using var game = OpenTab(save => ChampionSaves.Own(save, ChampionType.Viking, slot: 0));
        game.SetBalance(CurrencyType.ChampionUnlockToken, tokens);
        game.SetBalance(CurrencyType.Diamond, diamonds);
        DataManager.Instance.Save();
        game.TapAndWait(Card(type));
        game.Tap(Tab.ChampionUnlockInspectDialog.UnlockButton);
        game.RestartAfterKill();
        Assert.Equal((isUnlocked, tokensLeft, diamondsLeft), (Rules.IsChampionUnlocked(type), game.Balance(CurrencyType.ChampionUnlockToken), game.Balance(CurrencyType.Diamond)));
    }

    [Theory]
    [InlineData(49, new ChampionType[0])]
    [InlineData(50, new[] { ChampionType.Archer })]
    [InlineData(5000, new[] { ChampionType.Archer })]
    public void TheChampionWhomTheTokensUnlockIsMarked(float tokens, ChampionType[] marked)
    {
        using var game = OpenTab(save => ChampionSaves.Own(save, ChampionType.Viking, slot: 0));
        game.SetBalance(CurrencyType.ChampionUnlockToken, tokens);
        game.Wait(0.1f);
        var cards = Tab.InventoryContainer.ChampionInventoryViews;
        Assert.Equal(marked, cards.Where(static card => card.Value.FindInTree<Kit.NotificationDot>() is { Active: true }).Select(static card => card.Key));
    }

    [Fact]
    public void EveryCardCanBeScrolledIntoView()
    {
        using var game = OpenTab(save => ChampionSaves.Own(save, ChampionType.Viking, slot: 0));
        Assert.All(Tab.InventoryContainer.ChampionInventoryViews.Keys, static type => Assert.True(Bot.CanTap(Card(type))));
    }

    [Fact]
    public void LevellingUpPaysShardsAndTokensAndStrengthensTheChampionInTheCrowd()
    {
        using var game = OpenTab(save => ChampionSaves.Own(save, ChampionType.Viking, level: 4, slot: 0));
        game.SetBalance(CurrencyType.VikingChampionShard, 135);
        game.SetBalance(CurrencyType.ChampionUpgradeToken, 30);
        float damage = game.Crowd.GetChampions()[0].WarriorShooterController.BaseDamage;
        game.TapAndWait(Tab.Lineup.SlotButtons[0]);
        game.TapAndWait(Tab.ChampionInspectDialog.LevelUpButton);
        Assert.Equal((5, 80, 2), (Rules.GetChampionLevel(ChampionType.Viking), game.Balance(CurrencyType.VikingChampionShard), game.Balance(CurrencyType.ChampionUpgradeToken)));
        Assert.Equal(damage / 47.4f * 67.4f, game.Crowd.GetChampions()[0].WarriorShooterController.BaseDamage, 0.01f);

        game.TapAndWait(Tab.ChampionInspectDialog.LevelUpButton);
        Assert.Equal(5, Rules.GetChampionLevel(ChampionType.Viking));
        Assert.NotNull(Scenes.Find<Game.Offers.Screens.DiamondExchangeDialog>());
        game.SetBalance(CurrencyType.VikingChampionShard, 0);
        Assert.False(Tab.ChampionInspectDialog.LevelUpButton.Interactable);
    }

    [Fact]
    public void TheSecondSlotIsSoldOnceAndAssigningAndSwappingChangeTheGroupBonus()
    {
        using var game = OpenTab(save =>
        {
            ChampionSaves.Own(save, ChampionType.Viking, slot: 0);
            ChampionSaves.Own(save, ChampionType.Archer);
            ChampionSaves.Own(save, ChampionType.Cowboy);
        });
        game.SetBalance(CurrencyType.Diamond, 3000);
        var second = Tab.Lineup.SlotButtons[1];
        game.TapAndWait(second.PurchaseNowButton);
        Assert.False(second.PurchaseNowButton.Active || Rules.TryPurchaseSecondSlot());
        Assert.Equal(1500, game.Balance(CurrencyType.Diamond));

        game.TapAndWait(second);
        game.TapAndWait(Card(ChampionType.Archer));
        Assert.Equal(1, AncientBonus(), 0.001f);
        Assert.Equal(0, StatsCalculator.Instance.GetStatMultiplier(StatType.ChampionDamageMultiplier, StatSourceFlag.All));

        game.TapAndWait(Card(ChampionType.Cowboy));
        game.TapAndWait(Tab.ChampionInspectDialog.EquipButton);
        game.TapAndWait(Tab.Lineup.SlotButtons[0]);
        Assert.Equal([ChampionType.Cowboy, ChampionType.Archer], game.Crowd.GetChampions().Select(warrior => warrior.Champion.ChampionType));
        Assert.Equal(0, AncientBonus(), 0.001f);

        game.TapAndWait(Tab.Lineup.GroupsButton);
        Assert.Contains("GROUP BONUS", game.VisibleTexts);

        static float AncientBonus() => ChampionsManager.Instance.StatsController.GetStat(StatType.ChampionDamageMultiplier, ChampionGroup.Ancient);
    }

    [Fact]
    public void LeavingThePanelKeepsOnlyTheLineupsModelsLoaded()
    {
        using var game = OpenTab(save =>
        {
            ChampionSaves.Own(save, ChampionType.Viking, slot: 0);
            ChampionSaves.Own(save, ChampionType.Archer);
        });
        game.TapAndWait(Card(ChampionType.Cowboy));
        game.TapAndWait(Tab.ChampionUnlockInspectDialog.ExitButton!);
        game.TapAndWait(Card(ChampionType.Archer));
        game.TapAndWait(Tab.ChampionInspectDialog.EquipButton);
        UIManager.Instance.Navigation.SlideTo(NavigationState.Home);
        game.Wait(1);

        var loaded = ChampionsManager.Instance.Config.Champions.Where(static champion => Assets.IsLoaded<Model>(champion.ModelAsset));
        Assert.Equal([ChampionType.Archer], loaded.Select(static champion => champion.ChampionType));
    }

    [Fact]
    public void ThePassOpensTheThirdSlotFromTheLineup()
    {
        using var game = OpenTab(_ => { });
        game.TapAndWait(Tab.Lineup.SlotButtons[2]);
        game.Wait(1);
        game.TapAndWait(game.Find<Game.Pass.Screens.TimelinePassIAPPopup>().FindInTree<Game.Offers.Screens.IAPPriceButton>()!);
        Assert.True(Rules.IsSlotUnlocked(2));
    }

    [Fact]
    public void TheRemoteSwitchHidesTheTabButLeavesEquippedChampionsInTheCrowd()
    {
        using var game = TestGame.Start(
            timeline: 2, save: static save => ChampionSaves.Own(save, ChampionType.Archer, slot: 0), remote: new() { ["champions_config"] = """{"IsActive":false}""" });
        Assert.Equal([ChampionType.Archer], game.Crowd.GetChampions().Select(static member => member.Champion.ChampionType));
        Assert.Null(UIManager.Instance.Navigation.GetTab<ChampionsTab>());
    }

    [Theory]
    [InlineData(true, 3, 2)]
    [InlineData(false, 3, 3)]
    [InlineData(false, 2, 2)]
    public void WithoutThePassTheThirdSlotFollowsProgressOrIsEmptied(bool isPremiumSlotActive, int timeline, int openSlots)
    {
        using var game = TestGame.Start(
            timeline: timeline,
            save: save => ChampionSaves.Own(save, ChampionType.Ninja, slot: 2),
            remote: new() { ["champions_config"] = $$"""{"IsActive":true,"IsPremiumSlotActive":{{(isPremiumSlotActive ? "true" : "false")}}}""" });
        Assert.Equal((openSlots, openSlots == 3), (Rules.GetUnlockedSlotCount(), Rules.IsChampionActive(ChampionType.Ninja)));
    }

    [Theory]
    [InlineData(3, 1, 20, CurrencyType.ArcherChampionShard)] // spent shards count: 30 against 20
    [InlineData(3, 1, 30, CurrencyType.VikingChampionShard)] // a tie goes to the earlier champion
    [InlineData(15, 14, 9000, CurrencyType.ArcherChampionShard)] // never to one at the maximum level
    public void AGenericShardGoesToTheChampionWhoHasReceivedLeast(int vikingLevel, int archerLevel, float archerShards, CurrencyType expected)
    {
        using var game = TestGame.Start(save: save =>
        {
            ChampionSaves.Own(save, ChampionType.Viking, vikingLevel);
            ChampionSaves.Own(save, ChampionType.Archer, archerLevel);
        });
        game.SetBalance(CurrencyType.ArcherChampionShard, archerShards);
        Assert.Equal(expected, ChampionsManager.Instance.Config.GetNextChampionShardToCollect());
    }

    private static Button Card(ChampionType type) => Tab.InventoryContainer.Reveal(type).Button;

    private static TestGame OpenTab(Action<VaskDB> save)
    {
        var game = TestGame.Start(level: 4, era: 5, save: save);
        game.Play(NavigationPages.OnTab<ChampionsTab>(null), timeout: 60);
        game.Wait(0.6f);
        return game;
    }
}
