using Engine;
using Game.Data;

namespace Game.Tools;

/// <summary>Checks that the economy tables are complete and consistent with each other.</summary>
internal sealed class DataContentRules : IContentRules
{
    public IEnumerable<string> Check() =>
        [.. Currencies(), .. Rewards(), .. Rarities(), .. Unlocks(), .. Energy()];

    private static IEnumerable<string> Currencies()
    {
        var sprites = CurrencySpriteNameDictionary.Current;
        foreach (var type in Enum.GetValues<CurrencyType>())
        {
            if (type != CurrencyType.None && !(sprites.TryGetValue(type, out string? name) && Assets.Has<Sprite>(name)))
            {
                yield return $"tables/currency_sprites.json: {type} has no icon.";
            }
        }
    }

    private static IEnumerable<string> Rewards() => Enum.GetValues<RewardType>()
        .Where(static type => type != RewardType.None && !RewardInfoAssetConfig.Current.TryGetValue(type, out _))
        .Select(static type => $"tables/rewards.json: {type} is missing.");

    private static IEnumerable<string> Rarities()
    {
        for (var quality = RarityQuality.Common; quality <= RarityQuality.Mythic; quality++)
        {
            if (RarityVisualsConfig.Current.Rarities.Count(rarity => rarity.Quality == quality) != 1)
            {
                yield return $"tables/rarities.json: {quality} must appear exactly once.";
            }
        }

        foreach (string set in (string[])["rarities/cards", "rarities/common_chest", "rarities/rare_chest"])
        {
            var entries = Tables.Get<RaritySet>(set).WeightedRarities;
            if (entries.Count == 0 || entries.Exists(entry => !(entry.Weight > 0)) || entries.MaxBy(entry => entry.Weight) != entries[0])
            {
                yield return $"tables/{set}.json: WeightedRarities needs positive weights, the largest first.";
            }
        }
    }

    /// <summary>
    /// A feature without an unlock point never opens. A lock names only the era that opens its feature, so only the features that are
    /// hidden while locked may open in the middle of one.
    /// </summary>
    private static IEnumerable<string> Unlocks()
    {
        var points = FeatureUnlockRemoteConfig.Current.data.UnlockNavigationPanelLevels;
        foreach (string state in Enum.GetNames<NavigationState>())
        {
            if (points.FindAll(point => point?.NavigationStateName == state) is not [var only]
                || (only?.TimeLineEra is not { Level: 0 } && state is not (nameof(NavigationState.PlayerProfile) or nameof(NavigationState.TimelinePass))))
            {
                yield return $"tables/feature_unlocks.json: {state} needs exactly one unlock point, with level 0.";
            }
        }
    }

    private static IEnumerable<string> Energy()
    {
        var popup = EnergyRemoteConfig.Current.EnergyPopupRemoteConfig.data;
        if (popup.EnergyDailyDiamondPrice.Count == 0 || popup.EnergyDailyDiamondPrice.Count != popup.DailyEnergyFromDiamond.Count)
        {
            yield return "tables/energy/popup.json: EnergyDailyDiamondPrice and DailyEnergyFromDiamond must have the same, non-zero length.";
        }
    }
}
