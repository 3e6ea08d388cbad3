namespace Game.Data;

/// <summary>Creates one <see cref="Currency"/> per currency type.</summary>
internal static class CurrencyRegistry
{
    public static Dictionary<CurrencyType, Currency> Create(PlayerData playerData)
    {
        var currencies = new Dictionary<CurrencyType, Currency>();
        var sprites = CurrencySpriteNameDictionary.Current;
        foreach (var type in Enum.GetValues<CurrencyType>())
        {
            if (type != CurrencyType.None)
            {
                var currency = Create(type, playerData);
                currencies.Add(type, currency);
                currency.SpriteName = sprites.TryGetValue(type, out string? name) ? name : "";
            }
        }

        return currencies;
    }

    /// <exception cref="ArgumentOutOfRangeException">The type isn't listed here, and its name doesn't tell whose it is.</exception>
    internal static Currency Create(CurrencyType type, PlayerData data) => type switch
    {
        CurrencyType.Coin => new Coin(data),
        CurrencyType.Diamond => new Diamond(data),
        CurrencyType.IdleUpgradeToken => new IdleUpgradeToken(data),
        CurrencyType.CommonKey => new KeyCurrency(data, type, static data => ref data.CommonKey),
        CurrencyType.RareKey => new KeyCurrency(data, type, static data => ref data.RareKey),
        CurrencyType.BattleTicket => new FieldBackedCurrency(data, type, NavigationState.Battle, static data => ref data.BattleTicket),
        CurrencyType.DungeonTicket => new FieldBackedCurrency(data, type, NavigationState.Dungeon, static data => ref data.DungeonTicket),
        CurrencyType.TowerTicket => new FieldBackedCurrency(data, type, NavigationState.Tower, static data => ref data.TowerTicket),
        CurrencyType.CardPack => new FieldBackedCurrency(data, type, NavigationState.Cards, static data => ref data.CardPack),
        CurrencyType.TalentTicket1 => new FieldBackedCurrency(data, type, NavigationState.Talents, static data => ref data.TalentTicket1),
        CurrencyType.TalentTicket2 => new FieldBackedCurrency(data, type, NavigationState.Talents, static data => ref data.TalentTicket2),
        CurrencyType.ResearchSkipTicket => new FieldBackedCurrency(data, type, NavigationState.Talents, static data => ref data.ResearchSkipTicket),
        CurrencyType.Pickaxe => new MineToolCurrency(data, type, static data => ref data.MinePickaxe),
        CurrencyType.Drill => new MineToolCurrency(data, type, static data => ref data.MineDrill),
        CurrencyType.Dynamite => new MineToolCurrency(data, type, static data => ref data.MineDynamite),
        _ when IsPetCurrency(type) => new DictionaryBackedCurrency(data, type, NavigationState.Pets, static data => data.PetCurrencies),
        _ when IsChampionCurrency(type) => CreateChampionCurrency(type, data),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No class is listed for this currency."),
    };

    private static bool IsPetCurrency(CurrencyType type) =>
        type is CurrencyType.PetFood or CurrencyType.PetBuildToken || type.ToString().EndsWith("PetEgg", StringComparison.Ordinal);

    private static bool IsChampionCurrency(CurrencyType type) =>
        type is CurrencyType.ChampionUpgradeToken or CurrencyType.ChampionUnlockToken || type.ToString().EndsWith("ChampionShard", StringComparison.Ordinal);

    /// <summary>Champion currencies always have a saved entry, even at zero.</summary>
    private static DictionaryBackedCurrency CreateChampionCurrency(CurrencyType type, PlayerData data)
    {
        data.ChampionCurrencies.TryAdd(type, 0);
        return new DictionaryBackedCurrency(data, type, NavigationState.Champions, static data => data.ChampionCurrencies);
    }
}
