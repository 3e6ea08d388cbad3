using Game.App;
using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Player;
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
        TapThrough(game, dialog, taps: 3); // opens the pack, finishes the reveal, closes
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
    public void OnlyASecondTapOnTheSamePriceLeadsToTheShop()
    {
        using var game = OnCardsTab(diamonds: 0, packs: 0);
        var buttons = game.Find<PurchaseButtons>();
        game.TapAndWait(buttons.PurchaseButton);
        game.TapAndWait(buttons.PurchaseBundleButton);
        Assert.Equal(NavigationState.Cards, UIManager.Instance.Navigation.ActivePanel.NavigationState);
        game.Tap(buttons.PurchaseBundleButton);
        Assert.Equal(NavigationState.Shop, UIManager.Instance.Navigation.ActivePanel.NavigationState);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void TheFirstCardsRaiseThePowerAndNoneComesTwiceInARow(int seed)
    {
        using var game = TestGame.Start(era: 3, seed: seed);
        game.SetBalance(CurrencyType.CardPack, 40);
        float power = CrowdPower.Calculate();
        var first = Cards.PurchaseCards(1).Concat(Cards.PurchaseCards(1)).Concat(Cards.PurchaseCards(1)).ToList();
        Assert.Equal(3, first.Distinct().Count());
        Assert.All(first, static card => Assert.InRange(PowerGain.CalculateOwned(StatSourceFlag.Card, card.StatType, card.GetValue(1)), 0.05f, 1));
        Assert.InRange(CrowdPower.Calculate() / power, 1.2f, 2);

        var later = Cards.CollectRandomCards(30);
        Assert.DoesNotContain(later.Zip(later.Skip(1)), static pair => pair.First == pair.Second);
    }

    [Fact]
    public void EveryBundleHoldsANewCardUntilNoneIsMissing()
    {
        using var game = TestGame.Start(era: 3);
        int total = Cards.CardConfig.CardDatas.Count;
        for (int bundle = 0, owned = 0; bundle < 25; bundle++)
        {
            Assert.Equal(CardManager.BundleCardAmount, Cards.CollectRandomCards(CardManager.BundleCardAmount).Count);
            Assert.True(Cards.SaveController.OwnedCardCount > owned || owned == total);
            owned = Cards.SaveController.OwnedCardCount;
        }

        Assert.Equal(total, Cards.SaveController.OwnedCardCount);
    }

    [Fact]
    public void EachDuplicateCountsAtOnceAndNoneIsLostByTheUpgrade()
    {
        using var game = OnCardsTab(save: static save => save.Own(ProgressionSaves.Card("Sharp Blade"), level: 8, duplicates: 0));
        var card = ProgressionSaves.Card("Sharp Blade");
        float from = card.GetValue(8), to = card.GetValue(9);
        List<float> damage = [];
        for (int i = 0; i < 3; i++)
        {
            Cards.CollectCard(card);
            damage.Add(Cards.StatsController.GetStat(StatType.Damage));
        }

        Assert.True(Cards.TryToUpgrade(card));
        damage.Add(Cards.StatsController.GetStat(StatType.Damage));
        Assert.Equal([float.Lerp(from, to, 1 / 3f), float.Lerp(from, to, 2 / 3f), float.Lerp(from, to, 2 / 3f), to], damage, static (a, b) => MathF.Abs(a - b) < 1e-4f);
        game.RestartAfterKill();
        Assert.Equal(to, Cards.StatsController.GetStat(StatType.Damage), 1e-4f);
    }

    [Theory]
    [InlineData(150, 200)]
    [InlineData(200, 200)]
    [InlineData(500, 500)]
    public void TheTutorialPaysForTheFirstCard(float diamonds, float diamondsThen)
    {
        using var game = OnCardsTab(diamonds);
        CardsTab.SetDiamondToPurchaseMinimum2Cards();
        CardsTab.SetDiamondToPurchaseMinimum2Cards(); // a restart repeats the stage
        Assert.Equal((diamondsThen, 1), (game.Balance(CurrencyType.Diamond), game.Balance(CurrencyType.CardPack)));
    }

    [Fact]
    public void ARestartAfterTheFirstCardPaysForNoOther()
    {
        using var game = OnCardsTab(diamonds: 500);
        CardsTab.SetDiamondToPurchaseMinimum2Cards();
        Assert.Single(Cards.PurchaseCards(1));
        CardsTab.SetDiamondToPurchaseMinimum2Cards();
        Assert.Equal((500, 0), (game.Balance(CurrencyType.Diamond), game.Balance(CurrencyType.CardPack)));
    }

    [Fact]
    public void ANewCardIsMarkedOnceEvenIfItsPackHoldsItTwice()
    {
        using var game = OnCardsTab(save: static save => save.Own(ProgressionSaves.Card("Long Bow"), level: 1, duplicates: 0));
        var cards = new[] { "Long Bow", "Quick Hands", "Sharp Blade", "Sharp Blade" }.Select(ProgressionSaves.Card).ToList();
        cards.ForEach(Cards.CollectCard);
        var dialog = UIManager.Instance.GetDialog<CardCollectDialog>();
        dialog.Init(cards);
        game.Wait(5);
        Assert.Equal(2, game.VisibleTexts.Count(static text => text == "NEW"));
    }

    [Fact]
    public void ADuplicateSaysWhatItsUpgradeWillAddAndTheGridKeepsOfferingIt()
    {
        using var game = OnCardsTab(save: static save => save.Own(ProgressionSaves.Card("Sharp Blade"), level: 1, duplicates: 0));
        var card = ProgressionSaves.Card("Sharp Blade");
        var tab = UIManager.Instance.Navigation.GetTab<CardsTab>()!;
        Assert.False(tab.ShouldEnablePanelIndicator);
        Cards.CollectCard(card);
        Assert.True(tab.ShouldEnablePanelIndicator);
        var dialog = UIManager.Instance.GetDialog<CardCollectDialog>();
        dialog.Init([card]);
        game.Wait(5);
        string promised = game.VisibleTexts.Single(static text => text.Contains("Upgrade it now!"));
        dialog.Exit();
        game.Wait(1);
        Assert.Contains("UPGRADE", game.VisibleTexts);

        float power = CrowdPower.Calculate();
        Assert.True(Cards.TryToUpgrade(card));
        game.Wait(0.5f);
        Assert.EndsWith($"POWER +{100 * (CrowdPower.Calculate() / power - 1):0}%", promised);
        Assert.DoesNotContain("UPGRADE", game.VisibleTexts);
    }

    [Fact]
    public void APackSaysWhatItsUpgradesAreWorthAndLeadsThroughThem()
    {
        using var game = OnCardsTab(save: static save => Array.ForEach(
            ["Sharp Blade", "Quick Hands", "Time Warp"], name => save.Own(ProgressionSaves.Card(name), level: 1, duplicates: 2)));
        float power = CrowdPower.Calculate();
        var dialog = UIManager.Instance.GetDialog<CardCollectDialog>();
        UIManager.Instance.Navigation.GetTab<CardsTab>()!.Reveal([ProgressionSaves.Card("Sharp Blade"), ProgressionSaves.Card("Time Warp")]);
        game.Wait(5);
        string promised = game.VisibleTexts.Single(static text => text.StartsWith("3 UPGRADES!", StringComparison.Ordinal));
        game.TapAndWait(dialog.OfferButton);
        var upgrade = game.Find<CardUpgradeDialog>();
        for (int i = 0; i < 3; i++)
        {
            game.TapAndWait(upgrade.UpgradeButton); // for the second time: opening the card has upgraded it, too
            Assert.Equal(i < 2, upgrade.NextCardButton.Active);
            if (i < 2)
            {
                game.TapAndWait(upgrade.NextCardButton);
            }
        }

        Assert.All(game.Data.CardData.CardSavedDatas, static card => Assert.Equal(3, card.Level));
        Assert.EndsWith($"POWER +{100 * (CrowdPower.Calculate() / power - 1):0}%", promised);
    }

    [Theory]
    [InlineData("Time Warp")]
    [InlineData("Mirror Image")]
    [InlineData("Recruits")]
    [InlineData("Veterans")]
    public void AnUpgradeAddsThePromisedPower(string name)
    {
        using var game = OnCardsTab(save: save => save.Own(ProgressionSaves.Card(name), level: 1, duplicates: 1));
        float power = CrowdPower.Calculate();
        float promised = CardGain.OfUpgrade(ProgressionSaves.Card(name));
        Cards.TryToUpgrade(ProgressionSaves.Card(name));
        Assert.InRange(promised, 0.04f, 1);
        Assert.Equal(promised, CrowdPower.Calculate() / power - 1, 0.005f);
    }

    [Fact]
    public void AfterARunThePanelOpensOnTheCards()
    {
        using var game = OnCardsTab();
        UIManager.Instance.Navigation.GetTab<TalentsTab>()!.Select();
        UIManager.Instance.Navigation.SlideTo(NavigationState.Home);
        game.Wait(1);
        game.GoTo(level: 2, era: 3);
        game.Tap("Cards");
        game.Wait(1);
        Assert.True(UIManager.Instance.Navigation.GetTab<CardsTab>()!.IsFocused);
    }

    [Fact]
    public void NothingIsChargedWithoutTheDiamondsOrWhenADrawCouldBeEmpty()
    {
        using var game = OnCardsTab(diamonds: 899);
        game.Tap("10 CARDS");
        game.Wait(0.5f);
        Assert.Equal(NavigationState.Cards, UIManager.Instance.Navigation.ActivePanel.NavigationState);
        game.Tap("10 CARDS");
        game.Wait(1);
        Assert.Equal(NavigationState.Shop, UIManager.Instance.Navigation.ActivePanel.NavigationState);

        ProgressionSaves.Card("Warlord").MinimumPurchasedCardCountToAppear = 1; // the only legendary card of a new player
        Assert.Empty(Cards.PurchaseCards(1));
        Assert.Equal((899f, 0), (game.Balance(CurrencyType.Diamond), game.Data.CardData.PurchasedCardCount));
    }

    [Theory]
    [InlineData(true, 4 / 3f)]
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
    public void WhileAbilitiesReplaceTheCardsPacksCanBeOpenedButNoneAreSold()
    {
        using var game = OnCardsTab(diamonds: 5000, packs: 1, remote: new() { [AbilityRemoteConfig.USE_ABILITY_KEY] = "true" });
        Assert.Single(Cards.PurchaseCards(1));
        Assert.Empty(Cards.PurchaseCards(1));
        Assert.Equal((0, 5000), (game.Balance(CurrencyType.CardPack), game.Balance(CurrencyType.Diamond)));
        Assert.True(UIManager.Instance.Navigation.GetTab<CardsTab>()!.IsShown);
    }

    [Fact]
    public void TheDotAnnouncesPacksButNoSale()
    {
        using var game = TestGame.Start(era: 3);
        var tab = UIManager.Instance.Navigation.GetTab<CardsTab>()!;
        game.SetBalance(CurrencyType.Diamond, 5000);
        Assert.False(tab.IsIndicatorOn);
        game.SetBalance(CurrencyType.CardPack, 1);
        Assert.True(tab.IsIndicatorOn);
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
