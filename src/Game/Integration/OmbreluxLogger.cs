/*
 * Turns what happens in the game into named analytics events. Each public method fills a Params,
 * mostly on top of a shared set about the player's progress and currencies, and Send passes it on
 * with the global level index. The shared values are read from the saved data during the call, so
 * a balance is the one from before or after a purchase depending on when the method is called.
 * Params drops a fifth value of a type: before adding a key, count what the shared sets already
 * take.
 */
namespace Game;

/// <summary>One method for each event that the analytics know. Names, keys and their order are read by others: they can't change.</summary>
public sealed class OmbreluxLogger
{
    private static PlayerData PlayerData => DataManager.Instance.GetSaveableData<PlayerData>();

    private static LevelData LevelData => DataManager.Instance.GetSaveableData<LevelData>();

    /// <summary>The era's number over the whole game.</summary>
    private static int GlobalEraLevel => GameplayRuntimeConfig.Instance.GetCurrentEraGlobalIndex();

    /// <summary>The device's clock was turned.</summary>
    public void TimeHackDetectEvent() => Send("time_hack_detected", CreateBaseParams());

    public void SendLevelStarted(float rating) => Send("level_started", CreateBaseParams().Set("rating", rating));

    public void SendLevelCompleted(float rating) => Send("level_completed", CreateBaseParams().Set("rating", rating));

    public void SendHardLevelSuccessful() => Send("hard_level_completed", CreateBaseParams()
        .Set("completed_hard_level", LevelData.displayLevelIndex).Set("complete_status", "success").Set("player_failed_status", "not_failed"));

    public void EraCompleted(int globalEraIndex, float rating) =>
        Send("era_completed", CreateBaseParams().Set("completed_era", globalEraIndex).Set("rating", rating));

    /// <summary>
    /// The index counts from 0 and is sent counting from 1, as "timeline" is in the base set: index
    /// 0 is reported as 1.
    /// </summary>
    public void TimelineCompleted(int timelineIndex) =>
        Send("timeline_completed", CreateBaseParams().Set("completed_timeline", timelineIndex + 1));

    public void EnergyLockedPlayer() =>
        Send("energy_locked_player", CreateBaseParams().Set("level_in_era", LevelData.displayLevelIndex));

    public void SendIdleUpgradeEvent(string upgradeType) =>
        Send("idle_upgrade_used", CreateBaseParams().Set("upgrade_type", upgradeType));

    public void DiamondEarned(string source, int amount) =>
        Send("diamond_earned", CreateBaseParams().Set("source", source).Set("amount", amount));

    public void DiamondSpent(string source, int amount) =>
        Send("diamond_spent", CreateBaseParams().Set("source", source).Set("amount", amount));

    public void EnergyEarned(string source, double amount) =>
        Send("energy_earned", CreateBaseParams().Set("source", source).Set("amount", amount));

    /// <summary>
    /// Both amounts join the two currencies of the base set, which makes four doubles: there is no
    /// room for another.
    /// </summary>
    public void EnergyPurchasedByDiamond(double energyAmount, double diamondPrice, int step) =>
        Send("energy_purchased", CreateBaseParams().Set("energy_count", energyAmount).Set("diamond_count", diamondPrice).Set("step", step.ToString()));

    /// <summary>
    /// Starts from an empty Params, not from the base set, because the pet data bring their own era
    /// and currencies. The whole numbers are then full with egg_count, food, egg and build_token,
    /// and the doubles with diamond_price, era and the two currencies.
    /// </summary>
    public void EggClaimed(string source, int amount, double diamondPrice) => Send(
        "egg_claimed",
        AddPetEventsDefaultData(Params.New().Set("egg_count", amount).Set("source", source).Set("diamond_price", diamondPrice)));

    public void ChampionsTokenClaimed(CurrencyType currencyType, float amount, CurrencyActionSource source)
    {
        const string ShardEnding = "ChampionShard";
        string name = currencyType.ToString();
        // The enum's name is split: a member called XChampionShard would give token_type
        // "ChampionShard" and champion_type "X". Any other name is sent whole, with "None" as the
        // champion. Renaming a member of CurrencyType therefore changes what the analytics
        // receive.
        bool isShard = name.EndsWith(ShardEnding, StringComparison.Ordinal);
        var parameters = Params.New()
            .Set("token_type", isShard ? ShardEnding : name)
            .Set("champion_type", isShard ? name[..^ShardEnding.Length] : nameof(ChampionType.None))
            .Set("source", source.ToString())
            .Set("champion_unlock_token", ChampionTokens(CurrencyType.ChampionUnlockToken))
            .Set("champion_upgrade_token", ChampionTokens(CurrencyType.ChampionUpgradeToken))
            .Set("amount", ToNearest(amount));
        Send("champions_token_claimed", AddTail(parameters));
    }

    private static void Send(string name, Params parameters) => Ombrelux.Event(name, LevelData.globalLevelIndex, parameters);

    /// <summary>
    /// The casts put the currencies among the doubles, where they take two of the four places.
    /// </summary>
    private static Params CreateBaseParams() => Params.New()
        .Set("era", GlobalEraLevel)
        .Set("timeline", LevelData.timelineIndex + 1)
        .Set("purchased_card_count", DataManager.Instance.GetSaveableData<CardSavedList>().PurchasedCardCount)
        .Set("hard_currency", (double)PlayerData.Diamond)
        .Set("soft_currency", (double)PlayerData.money);

    /// <summary>
    /// Here the era is a double, unlike in the base set: pet events have already used up their four
    /// whole numbers, and an int would be dropped.
    /// </summary>
    private static Params AddTail(Params parameters) => parameters
        .Set("era", (double)GlobalEraLevel)
        .Set("hard_currency", (double)PlayerData.Diamond)
        .Set("soft_currency", (double)PlayerData.money);

    /// <summary>
    /// A currency missing from the dictionary counts as 0. The cast cuts a fraction off, where
    /// ToNearest would round it.
    /// </summary>
    private static Params AddPetEventsDefaultData(Params parameters) => AddTail(parameters
        .Set("food", (int)PlayerData.PetCurrencies.GetValueOrDefault(CurrencyType.PetFood))
        .Set("egg", (int)PlayerData.PetCurrencies.GetValueOrDefault(CurrencyType.PetEgg))
        .Set("build_token", (int)PlayerData.PetCurrencies.GetValueOrDefault(CurrencyType.PetBuildToken)));

    private static int ChampionTokens(CurrencyType type) => ToNearest(PlayerData.ChampionCurrencies.GetValueOrDefault(type));

    /// <summary>Halves go to the even number.</summary>
    private static int ToNearest(float amount) => (int)MathF.Round(amount);
}
