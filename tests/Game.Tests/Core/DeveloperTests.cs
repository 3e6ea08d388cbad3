/*
 * Checks what the event debugger logs and how remote configuration records reach the settings
 * objects. The configuration tests read built-in values first, hand a record to RemoteConfig.Init,
 * call ConfigurationManager.Init, and only then read the settings again. A record pairs keys and
 * values by position, and each value is text that is parsed on its own. xUnit builds a new
 * instance per test, so each one gets its own TestGame and disposes it.
 */
using Game.App;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Levels;
using Game.Modes;
using Game.Offers;
using Game.Progression;

namespace Game.Tests.Core;

public sealed class DeveloperTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EventDebuggerLogsEventsUnlessTheCategoryIsDisabled()
    {
        EventBusManager.Instance.Init();
        // Constructing the debugger is enough to attach it, so the reference can be dropped. The
        // buses must exist by then, hence Init comes first.
        _ = new EventDebugger();
        _game.LogLines.Clear();
        var cards = EventBusManager.Instance.GetEventBus<CardEventContext>();
        cards.Raise(new(GameMode.Any, CardOperation.Collect));
        EventBusManager.Instance.GetEventBus<KillEventContext>().Raise(new(GameMode.MainGame, null, null));
        VaskLogger.ToggleLogCategoryType(LogCategoryType.EventBus, false);
        // With the category off, this third raise must add no line; comparing the whole list below
        // proves it.
        cards.Raise(default);

        Assert.Equal(
            [
                "<color=teal><b>[EventBus]</b></color>[Message:CardEventContext \n Game Mode: Any \n Card Operation: Collect],[Time:0]",
                "<color=teal><b>[EventBus]</b></color>[Message:KillEventContext \n GameMode: MainGame, Killer: , Victim: ],[Time:0]",
            ],
            _game.LogLines);
    }

    [Fact]
    public void WhatARemoteRecordLeavesOutReadsFalseOrZero()
    {
        var settings = ConfigurationManager.Instance.ConfigurationSO;
        // Without this check the later falses could simply be the built-in values.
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
        // The record sets only IsCurrencyMultiplierActive, so the multiplier next to it reads 0
        // and not its built-in value.
        Assert.Equal(0, settings.TalentCurrencyRemoteConfig.data.CurrencyMultiplier);
        Assert.Equal((false, false), (settings.BattleRemoteConfig.Difficulty.data.UseDifficultyMultiplier, settings.DungeonRemoteConfig.Difficulty.data.UseDifficultyMultiplier));

        // A local function, not a stored array, so the second call reads the settings as they are
        // after Init.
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
        // Taken before the record arrives, which names only the dungeon multiplier; the battle
        // value must come out unchanged.
        float battleDifficulty = Settings.Get<BattleRemoteConfig>().Difficulty.data.GetDifficultyMultiplier(3);
        RemoteConfig.Init(
            """
            {"tag": "a", "data": {"keys": ["shop_version", "app_config", "pets_config", "energy_jar_offer_config", "dungeon_difficulty_multiplier"],
             "values": ["2", "{broken", "{\"IsActive\":false}", "{\"IsActive\":false}", "{\"UseDifficultyMultiplier\":true,\"DifficultyMultipliers\":[{\"maxLevel\":9,\"value\":2}]}"]}}
            """);
        ConfigurationManager.Instance.Init();
        var settings = ConfigurationManager.Instance.ConfigurationSO;
        Assert.Equal((2, false, true), (settings.ShopRemoteConfig.ShopVersion, settings.PetsRemoteConfig.data.IsActive, settings.TowerRemoteConfig.data.IsActive));
        Assert.False(settings.AppRemoteConfig.data.UseServerTime);
        // Except leaves the offers that are not enabled, so this shows that one switched-off offer
        // does not affect the others.
        Assert.Equal([OfferType.EnergyJar], Enum.GetValues<OfferType>().Except(settings.OfferRemoteConfig.GetEnabledOffers()));
        // Level 3 falls in the band up to level 9 with value 2 and yields 6, so the band's value
        // is not returned as it stands.
        Assert.Equal((battleDifficulty, 6),
            (settings.BattleRemoteConfig.Difficulty.data.GetDifficultyMultiplier(3), settings.DungeonRemoteConfig.Difficulty.data.GetDifficultyMultiplier(3)));
    }
}
