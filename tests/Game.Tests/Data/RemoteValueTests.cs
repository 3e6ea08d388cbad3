using Game.App;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.Offers;
using Game.Ui;

namespace Game.Tests.Data;

/// <summary>What the records of the remote configuration change, and what they leave as it is.</summary>
public sealed class RemoteValueTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void WhatARemoteRecordLeavesOutReadsFalseOrZero()
    {
        var settings = ConfigurationManager.Instance.ConfigurationSO;
        Assert.All(Switches(), Assert.True);
        RemoteConfig.Init(
            """
            {"tag": "a", "data": {
              "keys": ["mine_config", "tower_config", "talent_config", "champions_config", "pets_config", "timeline_pass_config", "player_profile_config", "card_config",
                "talent_currency_config", "battle_difficulty_multiplier", "dungeon_difficulty_multiplier"],
              "values": ["{\"PickaxeLimit\":30}", "{}", "{}", "{}", "{}", "{}", "{}", "{}",
                "{\"IsCurrencyMultiplierActive\":true}", "{\"DifficultyMultipliers\":[{\"maxLevel\":9,\"value\":2}]}", "{}"]}}
            """);
        ConfigurationManager.Instance.Init();
        Assert.All(Switches(), Assert.False);
        var mine = settings.MineRemoteConfig.data;
        Assert.Equal((30, 600), (mine.PickaxeLimit, mine.PickaxeCooldownInSeconds)); // no cooldown is impossible, so the built-in one stays
        Assert.Equal(0, settings.TalentCurrencyRemoteConfig.data.CurrencyMultiplier);
        Assert.Equal((false, false), (settings.BattleRemoteConfig.Difficulty.data.UseDifficultyMultiplier, settings.DungeonRemoteConfig.Difficulty.data.UseDifficultyMultiplier));

        bool[] Switches() =>
        [
            settings.MineRemoteConfig.data.IsActive, settings.TowerRemoteConfig.data.IsActive, settings.TalentRemoteConfig.data.IsActive,
            settings.ChampionsRemoteConfig.data.IsActive, settings.ChampionsRemoteConfig.data.IsPremiumSlotActive, settings.PetsRemoteConfig.data.IsActive,
            settings.TimelinePassRemoteConfig.data.IsActive, settings.PlayerProfileRemoteConfig.data.IsActive, settings.CardRemoteConfig.data.ActivateMaxOutFeature,
        ];
    }

    [Fact]
    public void RemoteValuesOverrideOnlyTheirOwnKeys()
    {
        float battleDifficulty = Settings.Get<BattleRemoteConfig>().Difficulty.data.GetDifficultyMultiplier(3);
        RemoteConfig.Init(
            """
            {"tag": "a", "data": {"keys": ["shop_version", "app_config", "pets_config", "energy_jar_offer_config", "popup_settings", "dungeon_difficulty_multiplier"],
             "values": ["2", "{broken", "{\"IsActive\":false}", "{\"IsActive\":false}", "{\"popupShowIntervalInSeconds\":7}",
               "{\"UseDifficultyMultiplier\":true,\"DifficultyMultipliers\":[{\"maxLevel\":9,\"value\":2}]}"]}}
            """);
        ConfigurationManager.Instance.Init();
        var settings = ConfigurationManager.Instance.ConfigurationSO;
        Assert.Equal((2, false, true), (settings.ShopRemoteConfig.ShopVersion, settings.PetsRemoteConfig.data.IsActive, settings.TowerRemoteConfig.data.IsActive));
        Assert.False(settings.AppRemoteConfig.data.UseServerTime);
        Assert.Equal(7, PopupSettings.Current.data.popupShowIntervalInSeconds);
        Assert.Equal([OfferType.EnergyJar], Enum.GetValues<OfferType>().Except(settings.OfferRemoteConfig.GetEnabledOffers()));
        Assert.Equal((battleDifficulty, 6),
            (settings.BattleRemoteConfig.Difficulty.data.GetDifficultyMultiplier(3), settings.DungeonRemoteConfig.Difficulty.data.GetDifficultyMultiplier(3)));
    }
}
