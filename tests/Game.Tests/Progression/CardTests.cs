using Game.App;
using Game.Core;
using Game.Data;
using Game.Progression;
using Game.Progression.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Progression;

public sealed class CardTests
{
    private static CardManager Cards => CardManager.Instance;

    [Fact]
    public void PacksAreSpentBeforeDiamondsAndAPurchaseSurvivesAKill()
    {
        using var game = OnCardsTab(diamonds: 150, packs: 11);
        game.Tap("10 CARDS");
        game.Tap(game.Find<PurchaseButtons>().PurchaseBundleButton); // a double click
        game.Wait(0.5f);
        var dialog = game.Find<CardCollectDialog>();
        Assert.False(dialog.IsPackOpen);
        TapThrough(game, dialog, taps: 2); // opens the pack, skips the reveal
        Assert.Equal((10, 1f, 150f), (game.Data.CardData.PurchasedCardCount, game.Balance(CurrencyType.CardPack), game.Balance(CurrencyType.Diamond)));

        game.Tap("1 CARD");
        game.Wait(5);
        TapThrough(game, dialog, taps: 1); // the pack has opened by itself
        game.Tap("1 CARD");
        Assert.Equal("card", Assert.Single(SentEvent.All(), static sent => sent.Name == "diamond_spent").Values["source"]);

        float damage = Cards.StatsController.GetStat(StatType.Damage);
        game.RestartAfterKill();
        Assert.Equal((12, 0f, 50f), (game.Data.CardData.PurchasedCardCount, game.Balance(CurrencyType.CardPack), game.Balance(CurrencyType.Diamond)));
        Assert.Equal(12, game.Data.CardData.CardSavedDatas.Sum(static card => card.CollectedCount + 1));
        Assert.Equal(damage, Cards.StatsController.GetStat(StatType.Damage), 1e-5f);
    }

    [Fact]
    public void NothingIsChargedWithoutTheDiamondsOrWhenADrawCouldBeEmpty()
    {
        using var game = OnCardsTab(diamonds: 899);
        game.Tap("10 CARDS");
        game.Wait(1);
        Assert.Equal(NavigationState.Shop, UIManager.Instance.Navigation.ActivePanel.NavigationState);

        ProgressionSaves.Card("Warlord").MinimumPurchasedCardCountToAppear = 1; // the only legendary card of a new player
        Assert.Empty(Cards.PurchaseCards(1));
        Assert.Equal((899f, 0), (game.Balance(CurrencyType.Diamond), game.Data.CardData.PurchasedCardCount));
    }

    [Theory]
    [InlineData(true, 1f)]
    [InlineData(false, 0f)]
    public void LevelsPastTheMaximumAddDamageOnlyWithMaxOutAndARestartAgrees(bool isMaxOutOn, float damage)
    {
        using var game = OnCardsTab(
            save: static save =>
            {
                save.Own(ProgressionSaves.Card("Quick Hands"), level: 9, duplicates: 11);
                save.CardData.CardSavedDatas.Add(new() { CardKey = SerializableGuid.NewGuid() });
            },
            remote: new() { ["card_config"] = $$"""{"ActivateMaxOutFeature": {{(isMaxOutOn ? "true" : "false")}}}""" });
        game.Tap("Quick Hands");
        for (int i = 0; i < 4; i++)
        {
            game.Wait(0.6f);
            game.Tap(game.Find<CardUpgradeDialog>().UpgradeButton);
        }

        AssertBonuses();
        game.RestartAfterKill();
        AssertBonuses();
        Assert.Equal([(12, 2), (1, 0)], game.Data.CardData.CardSavedDatas.Select(static card => (card.Level, card.CollectedCount)));

        void AssertBonuses()
        {
            Assert.Equal(ProgressionSaves.Card("Quick Hands").Values[^1], Cards.StatsController.GetStat(StatType.FireRate), 1e-5f);
            Assert.Equal(damage, Cards.StatsController.GetStat(StatType.Damage), 1e-5f);
        }
    }

    [Fact]
    public void TheBonusRisesWithTheLevelAndNotWithDuplicates()
    {
        using var game = OnCardsTab();
        var card = ProgressionSaves.Card("Sharp Blade");
        List<float> damage = [];
        for (int i = 0; i < 2; i++)
        {
            Cards.CollectCard(card);
            damage.Add(Cards.StatsController.GetStat(StatType.Damage));
        }

        Assert.True(Cards.TryToUpgrade(card));
        damage.Add(Cards.StatsController.GetStat(StatType.Damage));
        Assert.Equal([card.GetValue(1), card.GetValue(1), card.GetValue(2)], damage);
    }

    [Theory]
    [InlineData(150, 200)]
    [InlineData(500, 500)]
    public void TheTutorialPaysForTwoCards(float diamonds, float diamondsThen)
    {
        using var game = OnCardsTab(diamonds);
        CardsTab.SetDiamondToPurchaseMinimum2Cards();
        Assert.Equal(diamondsThen, game.Balance(CurrencyType.Diamond));
    }

    [Fact]
    public void TheDotShowsThatACardIsAffordableUntilThePanelOpens()
    {
        using var game = TestGame.Start(era: 3);
        var tab = UIManager.Instance.Navigation.GetTab<CardsTab>()!;
        game.SetBalance(CurrencyType.Diamond, 99);
        Assert.False(tab.IsIndicatorOn);
        game.SetBalance(CurrencyType.Diamond, 100);
        Assert.True(tab.IsIndicatorOn);
        game.Tap("Cards");
        game.Wait(1);
        Assert.False(tab.IsIndicatorOn);
    }

    [Fact]
    public void ACardChangesItsPictureWithItsLevel()
    {
        using var game = TestGame.WithoutBoot();
        var card = ProgressionSaves.Card("Sharp Blade");
        Assert.Equal(["card_sharp_blade", "card_sharp_blade", "card_sharp_blade_2", "card_sharp_blade_2"], new[] { 1, 5, 6, 99 }.Select(level => card.GetSprite(level).Name));
    }

    private static TestGame OnCardsTab(float diamonds = 0, float packs = 0, Action<VaskDB>? save = null, Dictionary<string, string>? remote = null)
    {
        var game = TestGame.Start(era: 3, save: save, remote: remote);
        game.SetBalance(CurrencyType.Diamond, diamonds);
        game.SetBalance(CurrencyType.CardPack, packs);
        game.Tap("Cards");
        game.Wait(1);
        return game;
    }

    private static void TapThrough(TestGame game, CardCollectDialog dialog, int taps)
    {
        for (int i = 0; i < taps; i++)
        {
            Assert.True(dialog.IsEnabled);
            game.Tap(dialog);
            game.Wait(0.3f);
        }

        Assert.False(dialog.Active);
    }
}
